/** The pictures that head the sections of the PDF configuration report, as data addresses of PNG files. */
export type ReportIcons = Readonly<
  Record<
    | 'EXPORT_INFO_ICON'
    | 'PRODUCT_INFO_ICON'
    | 'DEVICE_SETTINGS_ICON'
    | 'UNIT_HISTORY_ICON'
    | 'RECENT_SYSTEM_FAULTS_ICON',
    string
  >
>;

// Required inside the functions, so that a start of the app never reads them: only a report does.
export const reportIcons = {
  velmora: (): ReportIcons => require('@/shared/assets/images/velmora/report/reportIcons.json'),
  ostrel: (): ReportIcons => require('@/shared/assets/images/ostrel/report/reportIcons.json'),
  zul: (): ReportIcons => require('@/shared/assets/images/zul/report/reportIcons.json'),
  daxo: (): ReportIcons => require('@/shared/assets/images/daxo/report/reportIcons.json'),
};

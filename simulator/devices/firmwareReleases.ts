/**
 * The latest firmware of each kind of board, as the simulated servers publish it. `latest` and `older` are what a board
 * reports that runs it, or the one before.
 */
export const firmwareReleases = {
  pcm: { kspr: 'KSPR410120', published: '4.02', latest: '04.02', older: '04.01', size: 44_100 },
  vfd: { kspr: 'KSPR410188', published: '020A', latest: '020A', older: '0209', size: 30_660 },
  btm: { kspr: 'KSPR410240', published: '0301', latest: '03.01', older: '03.00', size: 21_400 },
  indoorBtm: { kspr: 'KSPR410275', published: '2.04', latest: '02.04', older: '02.03', size: 20_480 },
  primaryControl: { kspr: 'KSPR410301', published: '5.03', latest: '05.03', older: '05.02', size: 58_000 },
  secondaryControl: { kspr: 'KSPR410302', published: '1.07', latest: '01.07', older: '01.06', size: 24_000 },
};

export type FirmwareRelease = (typeof firmwareReleases)['pcm'];

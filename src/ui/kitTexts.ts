/** The texts that the kit itself writes. The app puts its own in their place at start; tests and the gallery see these. */
const english = {
  'a11y.accordionHint': 'Accordion View',
  'a11y.accordionLabel': 'Accordion',
  'a11y.loading': 'Loading',
  'a11y.progress': 'Progress',
  'auth.signIn.hidePassword': 'Hide password',
  'auth.signIn.showPassword': 'Show password',
  'configuration.NotAvailable': 'N/A',
  'configuration.edit': 'Edit',
  'configuration.title': 'Configuration',
  'configuration.view': 'View',
  'customTitle.iconTestID': 'CustomScreenIcon',
  'customTitle.subTitleTestID': 'CustomScreenSubTitle',
  'customTitle.titleTestID': 'CustomScreenTitle',
  'global.errorMessage.title': 'Something went wrong',
  'home.a11y.searchHint': 'Search TextBox',
  'home.a11y.searchLabel': 'Search',
  'modals.buttonLabel.close': 'Close',
  'modals.buttonLabel.ok': 'OK',
  'modals.buttonLabel.retry': 'Retry',
  'modals.title.disconnectUnsuccessful': 'Disconnect Unsuccessful.',
  'modals.title.error': 'Error',
  'nfc.faultCounts.clearButton': 'Clear',
  'nfc.installerSetup.factoryDefault': 'FACTORY\nDEFAULT',
  'nfc.installerSetup.off': 'OFF',
  'nfc.installerSetup.on': 'ON',
  'nfc.installerSetup.suggestedSpeed': 'SUGGESTED\nSPEED',
  'product.a11y.serialNoHint': 'Serial Number Input',
  'product.a11y.serialNoLabel': 'Serial Number',
  'runTime.cancel': 'Cancel',
  'search.a11y.historyHint': 'Suggestions List',
  'search.a11y.historyLabel': 'Suggestions',
  'search.error': 'Model/Serial number not found',
  'search.model': 'Model',
  'search.serial': 'Serial',
  'serialNumberInput.error': 'Error: Serial number not found',
  'serialNumberInput.placeholder': 'Enter Serial Number',
  'serialNumberInput.scanButton': 'Scan',
  'serialNumberModal.cancel': 'Cancel',
  'serialNumberModal.continue': 'Continue',
  'serialNumberModal.title': 'Enter or scan the serial number of the unit.',
  'thermostat.addDealerErrorMsg': 'An error occurred while adding dealer, please try again.',
  'thermostat.cancelModal.cancelMsg': 'No, I want to Continue',
  'thermostat.cancelModal.continueMsg': 'Yes, I want to Cancel',
  'thermostat.cancelModal.disconnectMsg': 'Yes, I want to Disconnect',
  'thermostat.cancelModal.note': 'Note: ',
  'thermostat.cancelModal.returnHome': 'Disconnecting will return you to the Home Screen',
  'thermostat.cancelModal.title': 'Are you sure you want to cancel?',
  'thermostat.cancelModal.titleDisconnect': 'Are you sure you want to disconnect?',
  'thermostat.connectionError.tryAgain': 'Try Again',
  'thermostat.dealerSelection.verifyMailError': 'An error occurred while verifying email address, please try again.',
  'thermostat.disconnectErrorMsg': 'Unable to disconnect from thermostat. Please try again.',
  'thermostat.emailErrorMsg': 'An error occurred while sending email, please try again.',
  'thermostat.identifyErrorMsg': 'An error occured identifying the device.',
  'thermostat.keepAliveErrorMsg':
    'An error occurred while keeping the connection alive. The thermostat may have been disconnected. Please return to the home screen and re-connect.',
  'thermostat.readErrorMsg': 'An error occurred while reading from the device, please try again.',
  'thermostat.writeErrorMsg': 'An error occurred while writing to the device, please try again.',
};

/**
 * Derived from the table, so a misspelt key doesn't compile, neither in a call of `kitText` nor in
 * the function given to `setKitTexts`. A new text needs only a new entry above; renaming or
 * removing one turns its remaining uses into type errors.
 */
export type KitTextKey = keyof typeof english;

/**
 * The one source behind `kitText`, shared by the whole module. Until it is replaced it answers
 * from the English table, so components can be drawn without any setup: 'nfc.installerSetup.off'
 * gives "OFF". `kitText` has to call through this variable each time, since a copy taken earlier
 * would go on answering in English.
 */
let lookUp = (key: KitTextKey): string => english[key];

/** Called once at start with the app's translation function. */
export function setKitTexts(translate: (key: KitTextKey) => string) {
  // Replaces the table as a whole, with no falling back to English for single keys, so `translate`
  // has to answer for each KitTextKey. Its answers aren't stored: a change of language inside it
  // shows at the next draw, but this assignment redraws nothing that is already on screen. A later
  // call wins over an earlier one. Some entries serve as test IDs, as in CustomScreenTitle, so
  // `translate` decides those too.
  lookUp = translate;
}

/** Ask while drawing, never while a module loads: the app's texts come later than that. */
export const kitText = (key: KitTextKey) => lookUp(key);

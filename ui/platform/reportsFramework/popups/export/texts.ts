import { addTexts } from '../../../core/i18n/addTexts';

export const texts = addTexts({
  actions: { cancel: 'Cancel' },
  core: {
    deliveryDestination: 'Delivery Destination',
    export: 'Export',
    processing: 'Processing...',
    tooltip: {
      csvExport:
        'Exports using this export file type will omit enclosing quote marks from all field values in the CSV output.',
    },
  },
  employee: { googleExportLabels: { exportToGoogleDrive: 'Export To Google Drive' } },
  reports: {
    deliverTo: 'Deliver To...',
    deliverToBusy:
      'Too many of your reports are under way, so this one was not delivered. Try again when one is done.',
    deliverToRefused: 'The report was not delivered.',
    deliverToTooLong:
      'This report takes too long to be delivered at once. Choose less, or schedule it.',
    deliverToUnknown:
      'No answer came. The report may be on its way already: look there before you deliver it again.',
    destinationsNotLoaded: 'The delivery destinations can’t be loaded.',
    displayHeaderFooter: 'Display header and footer',
    exportFile: 'Export File',
    exportFileAs: 'Export File As',
    exportNotPrepared: 'The export can’t be prepared.',
    exportSettings: 'Export settings',
    fileFormat: 'File Format',
    fileLinkFailed: 'The file can’t be fetched right now.',
    fileMayBeInDrive:
      'No answer came. The file may be in the folder already: look there before you export it again.',
    fileNotInDrive: 'The file was not put into the folder.',
    fileWasExported: 'File was successfully exported',
    formatsAreNotAvailable: 'formats are not available due to report size.',
    group: 'Group',
    noPageBreak: 'No Page Break',
    numberOfCopies: 'No. Copies',
    pageBreak: 'Page Break',
    useUnicode: 'Use Unicode',
  },
});

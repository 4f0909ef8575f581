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
      'Too many of your reports are running, so this one wasn’t delivered. Try again when one is done.',
    deliverToRefused: 'The report wasn’t delivered.',
    deliverToTooLong:
      'This report takes too long to deliver now. Narrow the filters, or schedule it.',
    deliverToUnknown:
      'The service didn’t answer, so the report may already be delivered. Check there before you deliver it again.',
    destinationsNotLoaded: 'The delivery destinations couldn’t be loaded.',
    displayHeaderFooter: 'Display header and footer',
    exportFile: 'Export File',
    exportFileAs: 'Export File As',
    exportNotPrepared: 'The export couldn’t be prepared.',
    exportSettings: 'Export settings',
    fileFormat: 'File Format',
    fileLinkFailed: 'The file couldn’t be fetched.',
    fileMayBeInDrive:
      'The service didn’t answer, so the file may already be in the folder. Check there before you export it again.',
    fileNotInDrive: 'The file wasn’t put into the folder.',
    fileWasExported: 'File was successfully exported',
    formatsAreNotAvailable: 'formats are not available due to report size.',
    groupOfLevel: 'Group {0}',
    noPageBreak: 'No Page Break',
    numberOfCopies: 'No. Copies',
    pageBreak: 'Page Break',
    useUnicode: 'Use Unicode',
    withoutUnicode: 'Without Unicode, some letters may be lost, such as “é” or “ł”.',
  },
});

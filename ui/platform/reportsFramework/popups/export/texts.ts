/*
 * Passes the texts of the export popup to addTexts as soon as the module loads. Files that show
 * these texts import the module for that effect alone and then read a text by its path, so the
 * nesting of the object is part of each key: deliverToBusy under reports is read as
 * reports.deliverToBusy.
 */
import { addTexts } from '../../../core/i18n/addTexts';

/**
 * Failure texts come in two kinds that must stay apart: fileNotInDrive and deliverToRefused say
 * that nothing arrived, while fileMayBeInDrive and deliverToUnknown leave that open and ask the
 * user to check before trying again.
 */
export const texts = addTexts({
  actions: { cancel: 'Cancel', close: 'Close' },
  core: {
    deliveryDestination: 'Delivery destination',
    export: 'Export',
    processing: 'Processing…',
    tooltip: {
      csvExport: 'In this type of file, values have no quotation marks around them.',
    },
  },
  employee: { googleExportLabels: { exportToGoogleDrive: 'Export to Google Drive' } },
  reports: {
    deliverTo: 'Deliver to…',
    deliverToBusy:
      'Too many of your reports are running, so this one wasn’t delivered. Try again when one is done.',
    deliverToRefused: 'The report wasn’t delivered.',
    deliverToTooLong:
      'This report takes too long to deliver now. Narrow the filters, or schedule it.',
    deliverToUnknown:
      'The service didn’t answer, so the report may already be delivered. Check there before you deliver it again.',
    destinationsNotLoaded: 'The delivery destinations couldn’t be loaded.',
    displayHeaderFooter: 'Display header and footer',
    exportFile: 'Export file',
    exportFileAs: 'Export file as',
    exportNotPrepared: 'The export couldn’t be prepared.',
    exportSettings: 'Export settings',
    fileFormat: 'File format',
    fileLinkFailed: 'The file couldn’t be fetched.',
    fileMayBeInDrive:
      'The service didn’t answer, so the file may already be in the folder. Check there before you export it again.',
    fileNotInDrive: 'The file wasn’t put into the folder.',
    fileWasExported: 'The file was exported.',
    formatsAreNotAvailable: 'can’t be used, because the report is too large.',
    groupOfLevel: 'Group {0}',
    noPageBreak: 'No page break',
    numberOfCopies: 'Copies',
    pageBreak: 'Page break',
    useUnicode: 'Use Unicode',
    withoutUnicode: 'Without Unicode, some letters may be lost, such as “é” or “ł”.',
  },
});

/** Printers and folders to which reports can be sent. */
export const deliveryDestinations = [
  { id: 1, display_name: 'Front desk', type_name: 'Printer', kind: 'printer' },
  { id: 2, display_name: 'Accounting, 2nd floor', type_name: 'Printer', kind: 'printer' },
  { id: 3, display_name: 'Payroll archive', type_name: 'Folder', kind: 'folder' },
  { id: 4, display_name: 'Works council & audits', type_name: 'Folder', kind: 'folder' },
];

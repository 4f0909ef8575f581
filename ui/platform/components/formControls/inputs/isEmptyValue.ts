/** Whether nothing was entered; 0, false, blanks and empty lists are values here. */
export const isEmptyValue = (value: unknown) =>
  value === '' || value === null || value === undefined;

/* Names that break careless code, for example with markup. They belong to a company of their own, at
   "/ta/acme-test.home", where tests and developers see how the client shows such names. */

/** The names of the test company's employees. The first one is the user who signs in. */
export const TRIAL_NAMES = [
  ['Terry', 'Probe'],
  ['Prado', '& Filhos'],
  ['Priya', 'Nair #2'],
  ['Søren', 'Holm 50%'],
  ['Tom', '<b>Berg</b>'],
  ['Ada', '<img src=x onerror=alert(1)>'],
  ['Marie "Mimi"', "St. John O'Neill"],
  ['100%25', 'a+b=c?'],
  ['Long', 'Llanfair'.repeat(100)],
] as const;

/** File names of documents that break careless code. */
export const TRIAL_DOCUMENTS = [
  'Crane license, 50% <copy>.txt',
  'Übersicht #4.txt',
  'Way to <north gate>, 100%25.txt',
];

/** The name of an additional row in all lookup lists of the test company. It breaks careless code. */
export const TRIAL_ROW = 'Büro #4 <img src=x onerror=alert(1)> 50% & 100%25';

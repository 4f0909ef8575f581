/*
 * What breaks whatever handles it carelessly: the records of a company of their own, at "/ta/acme-test.home".
 * Tests and everybody who changes how names are shown can see there what becomes of them.
 */

/** First the one who signs in. */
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

/** Papers of the one who signs in. */
export const TRIAL_DOCUMENTS = [
  'Crane license, 50% <copy>.txt',
  'Übersicht #4.txt',
  'Way to <north gate>, 100%25.txt',
];

/** Stands in each list of a lookup. */
export const TRIAL_ROW = 'Büro #4 <img src=x onerror=alert(1)> 50% & 100%25';

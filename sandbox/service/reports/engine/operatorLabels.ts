import { type Text, text } from '../../data/languages';

/** The labels of operators in filters. Operators without a label show their names. */
export const OPERATOR_LABELS: Record<string, Text> = {
  '=': text('Equals', 'Ist', 'Est égal à'),
  '!=': text('Does not equal', 'Ist nicht', 'N’est pas égal à'),
  like: text('Contains', 'Enthält', 'Contient'),
  'not like': text('Does not contain', 'Enthält nicht', 'Ne contient pas'),
  'starts with': text('Starts with', 'Beginnt mit', 'Commence par'),
  'not starts': text('Does not start with', 'Beginnt nicht mit', 'Ne commence pas par'),
  in: text('Is one of', 'Ist eines von', 'Est dans'),
  'not in': text('Is none of', 'Ist keines von', 'N’est pas dans'),
  between: text('Is between', 'Liegt zwischen', 'Est entre'),
  'not between': text('Is not between', 'Liegt nicht zwischen', 'N’est pas entre'),
  '<': text('Is less than', 'Ist kleiner als', 'Est inférieur à'),
  '<=': text('Is at most', 'Ist höchstens', 'Est au plus'),
  '>': text('Is more than', 'Ist größer als', 'Est supérieur à'),
  '>=': text('Is at least', 'Ist mindestens', 'Est au moins'),
  'is null': text('Is empty', 'Ist leer', 'Est vide'),
  'is not null': text('Is not empty', 'Ist nicht leer', 'N’est pas vide'),
  All: text('All', 'Alle', 'Tous'),
  Yes: text('Yes', 'Ja', 'Oui'),
  No: text('No', 'Nein', 'Non'),
};

import type { Samples } from '../Samples.example';

export const samples: Samples<'plain'> = {
  'text-input': { value: 'Zoë & Søn', uiTypeProps: { underneathText: 'As in your passport' } },
  'text-area': { value: 'Worked nights in March.\nPrefers early shifts.' },
  'link-input': { value: 'example.com/people' },
  pattern_input: { value: 'AB12', uiTypeProps: { pattern: 'AA-00' } },
  'text-box': { value: 'Was promoted twice. '.repeat(30), uiTypeProps: { highlight: 'twice' } },

  text: { value: 'Counts from the first of next month.', uiTypeProps: { highlight: 'first' } },
  'text-list-item': {
    value: [
      { label: 'Hired', value: 'Mar 1, 2021' },
      { label: 'Manager', value: 'Amélie Durand' },
    ],
  },
  'info-inline-alert': { value: 'Your manager sees what you enter here.' },
  'inline-messages': { value: { type: 'warning', message: 'Two shifts overlap.' } },
  custom: { value: 'ok', uiTypeProps: { component: () => 'Drawn by the page' } },
};

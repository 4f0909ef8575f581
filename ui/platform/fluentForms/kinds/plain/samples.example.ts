/*
 * Gives an example value, and settings where they help, for each text, date, choice and display
 * field type. The choice samples share one list of options.
 */
import type { Samples } from '../Samples.example';

/**
 * The index becomes the value: "Full time" is 0, "Part time" is 1 and "Seasonal" is 2.
 */
const options = ['Full time', 'Part time', 'Seasonal'].map((label, value) => ({ label, value }));

/**
 * The radio group's value 1 selects "Part time", and only the option at index 0 gets a tooltip.
 * The single select has the text "0" while its options hold numbers, which shows an id stored as
 * text. The repeated sentence makes a text of 600 characters, long enough for a box that can
 * collapse.
 */
export const samples: Samples<'plain'> = {
  'text-input': { value: 'Zoë & Søn', uiTypeProps: { underneathText: 'As in your passport' } },
  'text-area': { value: 'Worked nights in March.\nPrefers early shifts.' },
  'link-input': { value: 'example.com/people' },
  pattern_input: { value: 'AB12', uiTypeProps: { pattern: 'AA-00' } },
  'text-box': { value: 'Was promoted twice. '.repeat(30), uiTypeProps: { highlight: 'twice' } },

  datepicker: { value: '2027-03-15' },
  week: { value: ['MONDAY', 'FRIDAY'] },

  'check-box': { value: true },
  'check-box-group': {
    value: { early: true },
    uiTypeProps: {
      options: [
        { name: 'early', label: 'Early shifts', isEnabled: true, isVisible: true },
        { name: 'late', label: 'Late shifts', isEnabled: true, isVisible: true },
      ],
    },
  },
  'radio-button-group': {
    value: 1,
    uiTypeProps: {
      options: options.map((option, index) =>
        index ? option : { ...option, tooltip: { text: 'Forty hours a week' } },
      ),
    },
  },
  'radio-input': { value: true },
  'single-select': { value: '0', uiTypeProps: { options } },
  toggle: { value: true },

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

/*
 * Checks the words of the schedule pills, and in a browser page the editor for several schedules
 * together with its popup. The pill tests call the rows directly with the samples' options. The
 * popup test follows one selection from the button through the popup to the reported parameters
 * and back to the button, so its steps depend on each other.
 */
import { beforeEach, expect, test } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { setUpPopupPage } from '../../../../components/popups/fakePage';
import { loadEditors } from '../../editors/editorChunks';
import { editSample } from '../../editSample';
import { joinPillWords } from '../../pills/PillParts';
import type { SelectorRow } from '../../SelectorRow';
import { schedulesRows } from './schedulesRows';
import { samples } from './schedulesSamples';

setUpPopupPage();
beforeEach(() => loadEditors('plain'));

// The number 3 finds the sample's id '3', since both are compared as texts. The ids 98 and 99
// belong to no schedule: one alone reads "Not found", while two are merely counted.
test.each<[keyof typeof schedulesRows, Record<string, unknown>, string]>([
  ['SchedulesByDateRange', {}, 'Schedule: Early shift'],
  ['SchedulesByDateRange', { schedule_id: 3 }, 'Schedule: Nights'],
  ['SchedulesByDateRange', { schedule_id: '99' }, 'Schedule: Not found'],
  ['MultipleSchedulesByDateRange', { schedule_ids: '' }, 'Schedule: All'],
  ['MultipleSchedulesByDateRange', { schedule_ids: '4' }, 'Schedule: Weekend'],
  ['MultipleSchedulesByDateRange', { schedule_ids: '99' }, 'Schedule: Not found'],
  ['MultipleSchedulesByDateRange', { schedule_ids: '98,99' }, 'Schedule: 2 selected'],
])('the pill of %s with %o reads "%s"', (type, parameters, value) => {
  const { pill }: SelectorRow = schedulesRows[type];
  const source = { name: type, label: 'Label', parameters };
  const read = (options = {}) =>
    [pill?.getWords({ ...source, options }) ?? []].flat().map(joinPillWords);
  expect(read(samples[type]?.options)).toEqual([value]);
  // Without schedules the pill shows its label alone, whatever is stored.
  expect(read({ items: [] })).toEqual(['Schedule']);
});

test('who adds a schedule keeps those that were chosen before', async () => {
  // Id 99 has no row in the table, so the user can neither see nor untick it.
  const { last } = await editSample(samples, 'MultipleSchedulesByDateRange', {
    schedule_ids: '2,99',
  });
  await userEvent.click(page.getByRole('button', { name: '2 selected' }));
  const tick = (name: string) => page.getByRole('row', { name }).getByRole('checkbox');
  await expect.element(tick('Late shift')).toBeChecked();
  await userEvent.click(tick('Nights'));
  await userEvent.click(page.getByRole('button', { name: 'Apply' }));
  // The unknown id survives and the new one goes to the end. A popup that returned only the rows
  // it shows would lose 99.
  expect(last()).toEqual({ schedule_ids: '2,99,3' });

  // The button counts ids, not schedules found, so 99 is one of the three.
  await userEvent.click(page.getByRole('button', { name: '3 selected' }));
  await userEvent.click(page.getByRole('button', { name: 'Clear and close' }));
  // The focus can return because the button stays enabled while the popup opens.
  await expect.element(page.getByRole('button', { name: 'All schedules' })).toHaveFocus();
});

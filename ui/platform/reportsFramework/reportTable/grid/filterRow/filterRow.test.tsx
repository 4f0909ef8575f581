/*
 * Tests the filter row and the columns' filter menus in a real browser, with typed keys, clicks
 * and focus. `mount` renders the grid over a small report whose state is kept in a local variable,
 * and counts the changes that ask for a run. The tests act on the page and then compare
 * `filterEdits`, which holds what is typed, with `filters`, which holds what is applied. Edits may
 * reach the state late, hence the waiting before many checks.
 */
import { User } from '@tovu/runtime';
import { useState } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import type { ConvertersFactory } from '../../../converters/ConvertersFactory';
import { convertersFactoryBuilder } from '../../../converters/convertersFactoryBuilder';
import {
  INITIAL_REPORT_STATE,
  ReportLoadingState,
  type ReportState,
} from '../../../model/ReportState';
import type { ReportColumn } from '../../../model/reportRecords';
import { type Change, GridOfState } from '../../GridOfState.example';
import '../../../../components/styles/index.css';

// Sets four toggles, `REPORTS_UI_MODERNIZATION` itself and the same name with each of the three
// endings.
beforeEach(() => {
  const toggles = ['', '_R102', '_R104', '_R105'].map((end) => `REPORTS_UI_MODERNIZATION${end}`);
  User.set({ company: { ...User.company, toggles } });
});

const convert = new convertersFactoryBuilder().get() as ConvertersFactory;
/**
 * The description equals the name, so the fields can be found by names such as "Name like" and
 * "Name between".
 */
const operators = ['like', 'between', 'is null'].map((name) => ({ name, description: name }));
const column = (name: string): ReportColumn => ({
  name,
  label: name,
  data_type: 'STRING',
  server_data_type: 'string',
  isFixed: false,
  isVisible: true,
  sortable: true,
  hideable: true,
  filterable: true,
  filter: { operators },
});

async function mount() {
  // Kept outside React, so that `getState` returns the latest state and each change builds on the
  // one before, even if the grid hasn't rendered in between.
  let state: ReportState = {
    ...INITIAL_REPORT_STATE,
    loadingState: ReportLoadingState.LOADED,
    columns: [column('Name'), column('Team')],
    data: [{ rowKey: 0, Name: 'Ioana', Team: 'Port' }],
  };
  const run = vi.fn();
  function Grid() {
    const [shown, show] = useState(state);
    const change = (next: Change, isRun?: boolean) => {
      state = next(state);
      show(state);
      // Storing an edit changes the state without a run; `run` counts just the changes that ask
      // for one.
      if (isRun) run();
    };
    return <GridOfState reportId="T" convert={convert} change={change} state={shown} />;
  }
  await render(<Grid />);
  return { getState: () => state, run };
}
const findValue = (name: string) => page.getByRole('textbox', { name: `${name} like` });

test('what is typed waits for Enter, and is then applied to its last letter', async () => {
  const { getState, run } = await mount();
  await userEvent.type(findValue('Name'), 'an');
  await vi.waitFor(() => expect(getState().filterEdits.Name?.values).toEqual(['an']));
  expect(getState().filters).toEqual({});
  // Enter follows the last letter at once, so applying has to wait for that edit: the filter must
  // be "ann", not the "an" stored before.
  await userEvent.type(findValue('Name'), 'n{Enter}');
  await vi.waitFor(() => expect(getState().filters.Name?.values).toEqual(['ann']));
  // Once applied, the edit is gone from `filterEdits`, and the field shows the applied value.
  expect(getState().filterEdits).toEqual({});
  expect(run).toHaveBeenCalledOnce();
  await expect.element(findValue('Name')).toHaveValue('ann');
});

test('half a range applies nothing, and the others apply without it', async () => {
  const { getState, run } = await mount();
  await userEvent.type(findValue('Team'), 'Port');
  await page.getByRole('combobox', { name: 'Name' }).selectOptions('between');
  const range = page.getByRole('textbox', { name: 'Name between' });
  // A range with one value is an error, and Enter in that very field stops the whole apply,
  // including the valid filter for Team.
  await userEvent.type(range, '5{Enter}');
  await expect.element(page.getByText(/^Enter two values/)).toBeVisible();
  expect(run).not.toHaveBeenCalled();
  // The button names no column, so the valid filter is applied and the incomplete one is left out.
  // The typed "5" stays in its field.
  await page.getByRole('button', { name: 'Load rows with these filters' }).click();
  await vi.waitFor(() => expect(Object.keys(getState().filters)).toEqual(['Team']));
  await expect.element(range).toHaveValue('5');
});

test('passing through a field begins no filter', async () => {
  const { getState } = await mount();
  await findValue('Name').click();
  // Focusing and leaving an empty field must not store an empty edit.
  await userEvent.tab();
  expect(getState().filterEdits).toEqual({});
});

test('the menu of a column filters by keys alone, and gives the focus back; Cancel drops what was typed', async () => {
  const { getState } = await mount();
  const button = page.getByRole('button', { name: 'Actions for Name' });
  await button.click();
  const value = page.getByRole('textbox', { name: 'Filter' });
  await expect.element(value).toHaveFocus();
  await userEvent.keyboard('bob');
  await page.getByRole('button', { name: 'Cancel' }).click();
  await expect.element(value).not.toBeInTheDocument();
  expect(getState()).toMatchObject({ filters: {}, filterEdits: {} });

  // Pressed without a click first, so the menu opens again only if Cancel gave the focus back to
  // the column's button.
  await userEvent.keyboard('{Enter}');
  await expect.element(value).toHaveFocus();
  await userEvent.keyboard('ann{Enter}');
  await vi.waitFor(() => expect(getState().filters.Name?.values).toEqual(['ann']));
  await expect.element(button).toHaveFocus();
  await expect.element(findValue('Name')).toHaveValue('ann');
});

test('the filter row opens and closes by keys, from the end of the head', async () => {
  const { getState } = await mount();
  const button = page.getByRole('button', { name: 'Column filters', exact: true });
  // Opening and closing the last column's menu leaves the focus at its button, from where one Tab
  // must reach the filter button.
  await userEvent.click(page.getByRole('button', { name: 'Actions for Team' }));
  await userEvent.keyboard('{Escape}');
  await userEvent.tab();
  await expect.element(button).toHaveFocus();
  await expect.element(button).toHaveAttribute('aria-expanded', 'true');
  await userEvent.keyboard('{Enter}');
  await expect.element(findValue('Name')).not.toBeInTheDocument();
  expect(getState().isFilterPanelVisible).toBe(false);
  // The focus must stay on the button when the row goes, or the second Enter couldn't open it
  // again.
  await expect.element(button).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  await expect.element(findValue('Name')).toBeVisible();
});

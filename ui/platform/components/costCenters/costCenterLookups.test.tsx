/*
 * Runs the lookups in a browser with a stubbed provider and a fake popup. The fake stores its
 * props in `popupProps`, and `choose` calls the stored `onCCSelect`, so a test plays the part of
 * the user in the popup. Call `browse` before `choose`: the stored props stay from the latest
 * popup, even from an earlier test.
 */
import { User } from '@tovu/runtime';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { CostCenterProvider } from '../../services/costCenters/CostCenterProvider';
import { FormControl } from '../formControls/control/FormControl';
import { setUpPopupPage } from '../popups/fakePage';
import { CostCenterMultiSelectLookup } from './CostCenterMultiSelectLookup';
import { CostCenterSingleSelectLookup } from './CostCenterSingleSelectLookup';
import { CostCenterSingleSelectLookupControl } from './costCenterLookupControls';
import {
  type CostCenterPopupProps,
  type CostCenterSelection,
  costCenterPopupSlot,
} from './costCenterPopupSlot';

setUpPopupPage();
const onChange = vi.fn();
/**
 * Five of the six names contain "rail" in some case, and 'Bridge 7' doesn't. The ids start at 1,
 * so 'Monorail' has 2.
 */
const costCenters = ['Rail lift', 'Monorail', 'Guard rail', 'Rails', 'Trail', 'Bridge 7'].map(
  (display_name, index) => ({ id: index + 1, display_name }),
);
/**
 * The search returns all six for any text, so it's the filter in the client that drops 'Bridge 7'.
 */
const provider = Object.assign(new CostCenterProvider({ costCenterIndex: 2 }), {
  costCenterSearch: vi.fn(async () => ({ costCenters, exceedLimit: false })),
  getRights: async () => ({ canSearch: '/search', canUseTreeSearch: true, showNearBy: false }),
});
let popupProps: CostCenterPopupProps | undefined;
beforeEach(() => {
  User.set({ company: { toggles: [] } });
  costCenterPopupSlot.load = async () => (props) => {
    popupProps = props;
    return (
      <div role="dialog" aria-label="Cost centers">
        {props.extraFooterElement}
      </div>
    );
  };
});
// Clearing the mocks drops their calls but keeps the implementation of `costCenterSearch`, which
// the tests share.
afterEach(() => {
  vi.clearAllMocks();
  costCenterPopupSlot.load = undefined;
});

const field = page.getByRole('combobox', { name: 'Team' });
const dialog = page.getByRole('dialog');
const browse = async () => {
  await page.getByRole('button', { name: 'Browse Team' }).click();
  await expect.element(dialog).toBeInTheDocument();
};
/**
 * The fake popup doesn't close itself, so the wait also checks that the lookup closes it after a
 * selection.
 */
const choose = async (selection: CostCenterSelection) => {
  popupProps?.onCCSelect(selection);
  await expect.element(dialog).not.toBeInTheDocument();
};

test('the list has what goes by the typed name, and a way to the rest', async () => {
  await render(
    <CostCenterSingleSelectLookup label="Team" ccProvider={provider} onChange={onChange} />,
  );
  await field.click();
  // Opening the list and leaving it without typing must not report a change.
  await userEvent.tab();
  expect(onChange).not.toHaveBeenCalled();
  await field.fill('RAIL');
  await expect.element(page.getByRole('option', { name: 'Monorail' })).toBeVisible();
  // The last option is a hint and not a cost center: it tells that four of the five matches are
  // listed.
  await expect.element(page.getByRole('option').last()).toHaveTextContent(/4 of 5/);
  await page.getByRole('option', { name: 'Monorail' }).click();
  expect(onChange).toHaveBeenLastCalledWith({ id: 2, display_name: 'Monorail' }, undefined);
  await browse();
  // The popup gets the id as text, as its rows have it. `index` comes from the provider, and 'TS'
  // is the view type when the lookup sets none.
  expect(popupProps).toMatchObject({
    isTreeAvailable: true,
    selectedCCRows: [{ value: '2' }],
    ccParams: { index: 2, ViewType: 'TS' },
  });
  await page.getByRole('button', { name: 'Clear selection' }).click();
  expect(onChange).toHaveBeenLastCalledWith(false, undefined);
  await expect.element(field).toHaveValue('');
  await expect.element(dialog).not.toBeInTheDocument();
});

// Rows have their ids as texts and tree items as numbers here. Both have to arrive as the number
// 9.
test.each<[string, CostCenterSelection]>([
  ['list', { view: 'listView', selectedCCs: [{ value: '9', name: 'Café' }] }],
  ['tree', { view: 'treeView', selectedCCs: { object_id: 9, label: 'Café' } }],
])('one is taken from the %s', async (_name, selection) => {
  await render(
    <CostCenterSingleSelectLookup label="Team" ccProvider={provider} onChange={onChange} />,
  );
  await browse();
  await choose(selection);
  expect(onChange).toHaveBeenCalledExactlyOnceWith({ id: 9, display_name: 'Café' }, undefined);
  await expect.element(field).toHaveValue('Café');
});

test('several stay on their level; one has its name', async () => {
  // Creates `value` and `listOptions` again for each render, as many pages do.
  const lookup = () => (
    <CostCenterMultiSelectLookup
      label="Team"
      name="team"
      value={[3]}
      listOptions={[{ id: 3, display_name: 'Guard rail' }]}
      costCenterProvider={provider}
      onChange={onChange}
    />
  );
  const screen = await render(lookup());
  await expect.element(field).toHaveValue('Guard rail');
  await browse();
  // Without `center` there are no names, so the options reported below have just ids and the field
  // shows a count.
  await choose({ view: 'treeView', selectedCCs: new Set([3, 4, 5]), ccLevel: 2 });
  expect(onChange).toHaveBeenCalledExactlyOnceWith(
    { value: [3, 4, 5], options: [{ id: 3 }, { id: 4 }, { id: 5 }] },
    'team',
  );
  // The page still passes [3], but in new arrays. The field must compare contents, or this render
  // would undo the choice of three.
  await screen.rerender(lookup());
  await expect.element(field).toHaveValue('Cost centers: 3');
  await browse();
  expect(popupProps).toMatchObject({
    isSameCCLevelsRequired: true,
    ccLevel: 2,
    selectedItems: new Set([3, 4, 5]),
  });
  // `center` brings the name, so a single choice in the tree is shown and reported with it.
  const center = { id: 4, display_name: 'Rails' };
  await choose({ view: 'treeView', selectedCCs: new Set([4]), center, ccLevel: 2 });
  await expect.element(field).toHaveValue('Rails');
  expect(onChange).toHaveBeenLastCalledWith({ value: [4], options: [center] }, 'team');
});

// `isRequired` makes visible what the form holds: its callback gets false while the field is
// empty. Without toggles the choice is stored and turns this to true. With the toggle the form
// doesn't store the choice, so it stays false.
test.each([
  [[], 'Café'],
  [['R105_DISABLE_TOR_MODIFY_COST_CENTER_FIX'], ''],
])('with the toggles %j, a form holds "%s" after a choice', async (toggles, value) => {
  User.set({ company: { toggles } });
  const onFormChange = vi.fn();
  await render(
    <FormControl onChange={onFormChange}>
      <CostCenterSingleSelectLookupControl label="Team" ccProvider={provider} isRequired />
    </FormControl>,
  );
  await vi.waitFor(() => expect(onFormChange.mock.lastCall?.[0]).toBe(false));
  await browse();
  await choose({ view: 'treeView', selectedCCs: { object_id: 9, label: 'Café' } });
  await vi.waitFor(() => expect(onFormChange.mock.lastCall?.[0]).toBe(value !== ''));
});

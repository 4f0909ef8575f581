/*
 * Shows three groups of radio buttons for the table's grand totals, subtotals and layout, and
 * writes the choice to the table only when the user applies it. The options from the moment of
 * opening are kept next to an edited copy. Whether the two differ is passed to `useEditedPopup`,
 * and also decides whether applying touches the table. Labels are looked up by id while rendering,
 * which is why `./texts` is imported without using its export.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { RadioButton } from '../../../components/selection/RadioButton';
import { RadioButtonGroup } from '../../../components/selection/RadioButtonGroup';
import type { TableApi } from '../../contract/TableApi';
import type { PivotGridOptions } from '../../contract/tableRecords';
import './texts';

/** The table's layout settings and their options, in the order in which the popup shows them. */
const LAYOUT_OPTIONS: Readonly<
  Record<keyof PivotGridOptions, { name: string; label: string; options: Record<string, string> }>
> = {
  showGrandTotals: {
    name: 'GRAND TOTALS',
    label: 'insights_explorer.toolbar.grand_totals',
    options: {
      off: 'insights_explorer.toolbar.grand_totals_off',
      on: 'insights_explorer.toolbar.grand_totals_on',
      rows: 'insights_explorer.toolbar.grand_totals_on_rows',
      columns: 'insights_explorer.toolbar.grand_totals_on_columns',
    },
  },
  showTotals: {
    name: 'SUBTOTALS',
    label: 'insights_explorer.toolbar.subtotals',
    options: {
      off: 'insights_explorer.toolbar.subtotals_off',
      on: 'insights_explorer.toolbar.subtotals_on',
      rows: 'insights_explorer.toolbar.subtotals_on_rows',
      columns: 'insights_explorer.toolbar.subtotals_on_columns',
    },
  },
  type: {
    name: 'LAYOUT',
    label: 'reports.layout',
    options: {
      compact: 'insights_explorer.toolbar.compact_view',
      classic: 'insights_explorer.toolbar.classic_view',
    },
  },
};

/**
 * A setting added to `PivotGridOptions` must be compared here too. If it were the only one
 * changed, `isChanged` would stay false and applying would skip the table.
 */
const areSettingsEqual = (grid: PivotGridOptions, other: PivotGridOptions) =>
  grid.type === other.type &&
  grid.showTotals === other.showTotals &&
  grid.showGrandTotals === other.showGrandTotals;

export function LayoutOptionsPopupContainer({
  tableApi,
  ...props
}: EditedPopupProps & { tableApi: TableApi }) {
  // `getOptions` runs on the first render only, so later renders compare with the same starting
  // object.
  const [opened] = useState(() => tableApi.getOptions().grid);
  const [grid, setGrid] = useState(opened);
  // Values are compared, not clicks: choosing another option and then going back counts as
  // unchanged.
  const isChanged = !areSettingsEqual(grid, opened);
  const popup = useEditedPopup(props, isChanged);
  const apply = () =>
    popup.apply(() => {
      if (!isChanged) return;
      // The options are read again here, so that everything besides `grid` keeps its current value
      // instead of the one from when the popup opened. `refresh` comes second because it has to
      // work with the new options.
      tableApi.setOptions({ ...tableApi.getOptions(), grid });
      tableApi.refresh();
    });

  // The keys of `options` are the values that get stored: picking "For rows only" under subtotals
  // sets `showTotals` to `rows`.
  const renderGroup = (option: keyof PivotGridOptions) => {
    const { name, label, options } = LAYOUT_OPTIONS[option];
    return (
      <RadioButtonGroup
        name={name}
        label={localize(label)}
        value={grid[option]}
        onChange={(value) => setGrid((old) => ({ ...old, [option]: value }))}
      >
        {Object.entries(options).map(([value, text]) => (
          <RadioButton key={value} value={value} label={localize(text)} />
        ))}
      </RadioButtonGroup>
    );
  };
  return (
    <PopupWrapper onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('insights_explorer.toolbar.layout_options')} />
      <PopupWrapper.Body>
        <EditedPopupReasons popup={popup} />
        <LayoutColumns layout={2} isForm>
          {renderGroup('showGrandTotals')}
          {renderGroup('showTotals')}
          {renderGroup('type')}
        </LayoutColumns>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons popup={popup} onApply={apply} />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

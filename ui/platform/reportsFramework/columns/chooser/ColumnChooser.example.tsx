import { useState } from 'react';
import { Row } from '../../../components/buttons/exampleLayout';
import { StyledButton } from '../../../components/buttons/StyledButton';
import type { ServerColumn } from '../../../services/reports/reportViewRecords';
import { addRemoveColumnsAction } from '../../header/actions/addRemoveColumnsAction';
import { transformColumnsToUiFormat } from '../../model/columns/reportColumnsTransform';
import { ColumnSelectionTable } from './ColumnSelectionTable';
import { createItem, type Items } from './columnEditorItems';
import { ColumnFeedbackPanel } from './feedback/ColumnFeedbackPanel';

const column = (name: string, more: Partial<ServerColumn> = {}): ServerColumn => ({
  ...{ name, label: name, data_type: 'varchar', hideable: true },
  ...more,
});
const SHOWN = [
  column('Name', { format: { freeze: { side: 'LEFT', order: 0 } }, hideable: false }),
  column('Job'),
  column('CustomColumn0', {
    format: { label: 'Net pay', custom_column: { expression: 'Pay * 0.7', data_type: 'zmoney' } },
  }),
  column('Hours', { repeatable: true }),
];
const OTHERS = ['Hired on', 'Arbeitnehmerüberlassungsbescheinigung liegt vor', 'Pay', 'SSN'];
const fields = Object.fromEntries(
  [...SHOWN, ...OTHERS.map((name) => column(name))].map((field) => [field.name, field]),
);

const open = (load: () => Promise<void>) =>
  addRemoveColumnsAction.triggerAction({
    ...{ uniqueReportInstanceId: 'example', reportTitle: 'People', isCompactView: false },
    columns: transformColumnsToUiFormat(SHOWN),
    selectedFields: SHOWN.map(({ name }) => name),
    customColumnsSettings: {
      ...{ maxCustomColumnsPerReport: 10, maxAdvancedCustomColumnsPerReport: 5 },
      maxAdvancedCustomColumnExpressionLength: 100,
    },
    ...{ showCustomSettings: true, isAdvancedCustomColumnEnabled: true },
    ...{ isRowActionsEnabled: true, frozenColumnsLimit: 2 },
    fieldsProvider: async () => {
      await load();
      return { fields };
    },
    onSaveReportColumnSettings: () => new Promise((resolve) => setTimeout(resolve, 1000)),
  });

export const Popups = () => (
  <Row>
    <StyledButton label="Select columns" onClick={() => open(async () => {})} />
    <StyledButton label="Which never come" onClick={() => open(() => new Promise(() => {}))} />
    <StyledButton
      label="Which can’t be loaded"
      onClick={() => open(() => Promise.reject(new Error('Down')))}
    />
    <StyledButton label="Request a column" onClick={() => ColumnFeedbackPanel.open()} />
  </Row>
);

const ITEMS = SHOWN.map(({ name, format }) => createItem(name, fields[name], format ?? undefined));

export function Table() {
  const [items, setItems] = useState<Items>(ITEMS);
  return (
    <div style={{ display: 'flex', height: 240, maxWidth: 480 }}>
      <ColumnSelectionTable
        title="Columns in the report"
        items={items}
        frozenColumnsLimit={2}
        onSelectToggle={({ names, selected }) =>
          setItems(items.map((item) => (names.includes(item.name) ? { ...item, selected } : item)))
        }
        onToggleFreeze={() => {}}
        onCustomColumnClick={() => {}}
      />
    </div>
  );
}

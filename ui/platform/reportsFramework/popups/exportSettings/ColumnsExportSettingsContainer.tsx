/*
 * Keeps the search text for the table of exported columns and describes the table's cells. An
 * editable cell reads its value from the row and reports a change with the row's name, the field
 * and the new value. The rows belong to the parent, so a change reaches the cells when the parent
 * passes new data.
 */
import { localize } from '@tovu/i18n';
import { useMemo, useState } from 'react';
import { SimpleComboBox } from '../../../components/comboBoxes/SimpleComboBox';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { NumInput } from '../../../components/formControls/numbers/NumInput';
import type { TableColumn } from '../../../components/table/TableColumn';
import { useEvent } from '../../../core/react/hooks/commonHooks';
import { ColumnsExportSettings } from './ColumnsExportSettings';
import type { ColumnExportRow } from './exportColumnsUtils';
import './texts';

/**
 * Rows are addressed by name because sorting and filtering change their positions. The value is
 * unknown since the fields differ in type.
 */
type ChangeCell = (rowName: string, columnName: keyof ColumnExportRow, value: unknown) => void;

interface ColumnsExportSettingsContainerProps {
  columnsTableData: readonly ColumnExportRow[];
  selectedRows: readonly string[];
  onRowSelectionChange: (names: string[]) => void;
  onFilteringChange: (names: string[]) => void;
  onColumnsTableDataChange: ChangeCell;
}

/** Selects the columns to export, and sets how their values are written. */
export function ColumnsExportSettingsContainer({
  columnsTableData,
  onColumnsTableDataChange,
  ...table
}: ColumnsExportSettingsContainerProps) {
  const [appliedSearchQuery, setAppliedSearchQuery] = useState('');
  const change = useEvent(onColumnsTableDataChange);
  // The column definitions depend on change alone, so typing in the search field or a cell doesn't
  // build them again.
  const columns = useMemo(() => listColumns(change), [change]);
  return (
    <ColumnsExportSettings
      {...table}
      columns={columns}
      data={columnsTableData}
      searchQuery={appliedSearchQuery}
      onSearchQueryChange={setAppliedSearchQuery}
    />
  );
}

/**
 * Longest custom label, in characters.
 */
const MAX_LABEL_LENGTH = 35;
/**
 * Limits the digits typed for the characters limit, not the limit's value.
 */
const MAX_LIMIT_LENGTH = 15;

/** On phones, the fields stand under the column's name. */
const FOLDED = { isTransformOnMobile: true, overflowLineClasses: 'c-columns-export__line' };

/**
 * Column names must match fields of ColumnExportRow, because sorting and searching read the row by
 * them. The first column has no cellRender and can't be edited here.
 */
function listColumns(change: ChangeCell): TableColumn<ColumnExportRow>[] {
  /** The accessible name of a field, which has no label: the headings of its column and row. */
  const name = (heading: string, { label }: ColumnExportRow) => `${localize(heading)}, ${label}`;
  return [
    { name: 'label', label: localize('reports.columnsInReport') },
    {
      name: 'formatLabel',
      label: localize('reports.customLabelHeaderTitle'),
      ...FOLDED,
      cellRender: ({ data }) => (
        <TextInput
          name={`label-${data.name}`}
          ariaLabel={name('reports.customLabelHeaderTitle', data)}
          maxlength={MAX_LABEL_LENGTH}
          value={data.formatLabel}
          onChange={(text) => change(data.name, 'formatLabel', text)}
        />
      ),
    },
    {
      name: 'charactersLimit',
      label: localize('reports.charactersLimit'),
      ...FOLDED,
      // The stored limit may be a text: “20” is shown as 20. A missing, empty or zero limit
      // becomes null and leaves the field empty, in line with the minimum of 1.
      cellRender: ({ data }) => (
        <NumInput
          ariaLabel={name('reports.charactersLimit', data)}
          fraction={0}
          min={1}
          negative={false}
          maxlength={MAX_LIMIT_LENGTH}
          value={Number(data.charactersLimit) || null}
          onChange={(limit) => change(data.name, 'charactersLimit', limit)}
        />
      ),
    },
    {
      name: 'formatPadding',
      label: localize('reports.padding'),
      ...FOLDED,
      cellRender: ({ data }) => (
        <PaddingInput
          ariaLabel={name('reports.padding', data)}
          value={data.formatPadding}
          onChange={(padding) => change(data.name, 'formatPadding', padding)}
        />
      ),
    },
  ];
}

interface PaddingInputProps {
  ariaLabel: string;
  value?: string;
  onChange: (padding: string) => void;
}

/** A field for a single character. A space would be invisible, so its name is shown. */
function PaddingInput({ ariaLabel, value, onChange }: PaddingInputProps) {
  const space = localize('reports.space');
  // The option's value is the real space character, and only its label is the localized name. The
  // list is rebuilt only if that name changes.
  const options = useMemo(() => [{ label: space, value: ' ' }], [space]);
  return (
    <SimpleComboBox
      isAllowNew
      maxlength={1}
      inputAriaLabel={ariaLabel}
      value={value}
      options={options}
      onChange={(padding) => {
        // A cleared field gives an empty text. If the name of the space has five letters, deleting
        // one leaves four, which is more than one and fewer than five, so the padding is cleared.
        // A single character such as “0” passes unchanged.
        const text = String(padding ?? '');
        // A shortened name of the space character means that the user is deleting the character.
        onChange(text.length > 1 && text.length < space.length ? '' : text);
      }}
    />
  );
}

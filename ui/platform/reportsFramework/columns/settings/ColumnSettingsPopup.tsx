/*
 * Lays out the popup for column settings: reasons and an optional column choice on top, the fields
 * of the current column below, and the buttons in the footer. It holds no settings itself; the
 * draft, the formats and the extra form arrive as props and pass through to the fields. Changing
 * the column is the one action with local state, because it may have to wait for the user's answer
 * about unsaved changes. Closing goes through `popup.askToClose` and not directly to a close call.
 */
import { localize } from '@tovu/i18n';
import { useState } from 'react';
import { SimpleComboBox } from '../../../components/comboBoxes/SimpleComboBox';
import { FormControl } from '../../../components/formControls/control/FormControl';
import { LayoutColumns } from '../../../components/layout/LayoutColumns';
import { EditedPopupButtons } from '../../../components/popups/EditedPopupButtons';
import { EditedPopupReasons } from '../../../components/popups/EditedPopupReasons';
import { PopupWrapper } from '../../../components/popups/PopupWrapper';
import type { useEditedPopup } from '../../../components/popups/useEditedPopup';
import { LeaveGuard } from '../../../core/unsavedChanges/LeaveGuard';
import { getColumnLabel } from '../../model/columns/reportColumnUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { ColumnSettingsFields, type ColumnSettingsFieldsProps } from './ColumnSettingsFields';
import './texts';

interface ColumnSettingsPopupProps extends Omit<ColumnSettingsFieldsProps, 'column'> {
  /**
   * Missing until a column has been chosen. The popup then shows no fields, only the choice if it
   * is allowed.
   */
  column?: ReportColumn;
  columns?: readonly ReportColumn[];
  isAllowSelectedColumnChange?: boolean;
  onSelectedColumnChange?: (name: string) => void;
  isChanged: boolean;
  popup: ReturnType<typeof useEditedPopup>;
  canApply: boolean;
  onApply: () => void;
}

export function ColumnSettingsPopup({
  column,
  columns = [],
  isAllowSelectedColumnChange = false,
  onSelectedColumnChange,
  isChanged,
  popup,
  canApply,
  onApply,
  ...fields
}: ColumnSettingsPopupProps) {
  // The fields have the column's name as their key, so another column mounts them afresh. Local
  // state, such as whether the width has the focus, can't carry over from the previous column.
  return (
    <PopupWrapper width="small" onClose={popup.askToClose}>
      <PopupWrapper.Header title={localize('reports.columnSettings')} />
      <PopupWrapper.Body>
        <div className="c-column-setting-popup">
          <FormControl onSubmit={onApply}>
            <EditedPopupReasons popup={popup} />
            {isAllowSelectedColumnChange && (
              <ColumnChoice
                column={column}
                columns={columns}
                isChanged={isChanged}
                onSelectedColumnChange={onSelectedColumnChange}
              />
            )}
            {column && <ColumnSettingsFields key={column.name} {...fields} column={column} />}
          </FormControl>
        </div>
      </PopupWrapper.Body>
      <PopupWrapper.Footer>
        <EditedPopupButtons
          popup={popup}
          onApply={onApply}
          isApplyDisabled={!canApply}
          cancelTrackingId="776464c9-59fb-491e-9b44-30519489a437"
          applyTrackingId="aee2bfd9-75be-4f51-adab-fadbf3d8c3a2"
        />
      </PopupWrapper.Footer>
    </PopupWrapper>
  );
}

type ColumnChoiceProps = Pick<
  ColumnSettingsPopupProps,
  'column' | 'columns' | 'isChanged' | 'onSelectedColumnChange'
>;

/** A field that selects the column to edit. Asks the user first whether to drop unsaved changes. */
function ColumnChoice({
  column,
  columns = [],
  isChanged,
  onSelectedColumnChange,
}: ColumnChoiceProps) {
  // The name that the user has just picked, while the question about unsaved changes is open. The
  // box shows it in preference to the current column; undefined means that nothing is pending.
  const [asked, setAsked] = useState<string>();
  const choose = async (name: string) => {
    setAsked(name);
    try {
      // Waits until the user may leave, and rejects if the user stays. The parent hears of the new
      // column only after this line, so a refusal leaves the draft and the column as they were.
      await LeaveGuard.leavePopup({ isDirty: isChanged });
      onSelectedColumnChange?.(name);
    } catch {
      // The user keeps the unsaved changes, so the current column stays selected.
    }
    // Runs after both outcomes and hands the display back to `column`. If `amount` is current and
    // the user picks `date` but then keeps the changes, the box shows `date` during the question
    // and `amount` again afterwards.
    setAsked(undefined);
  };
  // Control columns are left out, as they aren't offered for editing here. A cleared box reports
  // an empty name, not null.
  return (
    <LayoutColumns isForm layout={1}>
      <SimpleComboBox
        isHighlight
        label={localize('reports.column')}
        placeholder={localize('core.choosePlaceholder')}
        value={asked ?? column?.name ?? ''}
        options={columns
          .filter(({ control }) => !control)
          .map((option) => ({ value: option.name, label: getColumnLabel(option) }))}
        onChange={(name) => choose(String(name ?? ''))}
      />
    </LayoutColumns>
  );
}

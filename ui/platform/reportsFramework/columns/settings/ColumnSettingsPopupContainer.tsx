/*
 * Joins what a column's settings popup needs: the user's draft, the formats on offer, and the
 * settings of a module's form. From these it derives whether anything has changed, which fields
 * are wrong, and whether the changes can be applied; the popup component gets the results as
 * props. The draft holds changes only, so the module's settings are merged here from the loaded
 * ones and the user's changes. Applying hands the column and its new values to `onSettingsChange`,
 * within `popup.apply`.
 */
import { localize } from '@tovu/i18n';
import { type EditedPopupProps, useEditedPopup } from '../../../components/popups/useEditedPopup';
import { deepEqual } from '../../../runtime/objects/objectUtils';
import type { ReportApiHandlers } from '../../api/ReportApiHandlers';
import type { ReportColumn } from '../../model/reportRecords';
import { ColumnSettingsPopup } from './ColumnSettingsPopup';
import { COLUMN_VALUES, checkColumnWidth, readColumnValues } from './columnValues';
import { useColumnDraft } from './useColumnDraft';
import { useColumnFormats } from './useColumnFormats';
import { useExtraSettings } from './useExtraSettings';
import './texts';

export interface ColumnSettingsPopupProps extends EditedPopupProps {
  column?: ReportColumn;
  reportId: string;
  onSettingsChange: ReportApiHandlers['onColumnSettingsChange'];
  /** The columns that the user can select, if the popup wasn't opened from a column's header. */
  columns?: readonly ReportColumn[];
  isAllowSelectedColumnChange?: boolean;
  onSelectedColumnChange?: (name: string) => void;
}

/** A popup with a column's settings: format, width, alignment, label, and what other teams add. */
export function ColumnSettingsPopupContainer({
  column,
  reportId,
  onSettingsChange,
  ...props
}: ColumnSettingsPopupProps) {
  const draft = useColumnDraft(column);
  const { values, extraChanges, hasFormFailed } = draft;
  const formats = useColumnFormats(column, values.format_string);
  const extra = useExtraSettings(column, reportId);
  // A form that crashed while rendering counts as not loaded. Its settings then become
  // `undefined`, so half-made changes in it are neither shown nor applied.
  const loaded = hasFormFailed ? undefined : extra.loaded;
  const extraSettings = loaded && { ...loaded.settings, ...extraChanges };

  // Compares the merged settings, not the list of changes: a size set from 1 to 2 and back to 1 is
  // no change.
  const isExtraChanged = !deepEqual(extraSettings, loaded?.settings);
  const isChanged =
    column !== undefined && (isExtraChanged || !deepEqual(values, readColumnValues(column)));
  const popup = useEditedPopup(props, isChanged);
  const fieldsErrors = {
    format: formats.isSupported ? [] : [localize('reports.notSupportedFormat')],
    width: checkColumnWidth(values.width),
  };
  const hasErrors = fieldsErrors.format.length > 0 || fieldsErrors.width.length > 0;
  // The module form's verdict counts only while the form is there. Otherwise a form that reported
  // wrong input and then crashed would bar the width and label, too.
  const canApply =
    !hasErrors && !extra.isLoading && (draft.isExtraValid || !loaded) && !popup.isApplying;
  const apply = () => {
    if (!column || !canApply) return;
    // Settings in another team's form that didn't load, or that the user hasn't changed, stay as stored.
    const own = isExtraChanged
      ? { type: column.column_settings?.type, settings: extraSettings }
      : undefined;
    popup.apply(() => onSettingsChange(column, values, COLUMN_VALUES, own));
  };

  return (
    <ColumnSettingsPopup
      column={column}
      fieldsErrors={fieldsErrors}
      draft={draft}
      formats={formats}
      isChanged={isChanged}
      popup={popup}
      columns={props.columns}
      isAllowSelectedColumnChange={props.isAllowSelectedColumnChange}
      onSelectedColumnChange={props.onSelectedColumnChange}
      extra={{ ...extra, loaded, settings: extraSettings }}
      canApply={column !== undefined && canApply}
      onApply={apply}
    />
  );
}

import { useState } from 'react';
import type { ReportColumn } from '../../model/reportRecords';
import { type ColumnValues, readColumnValues } from './columnValues';
import type { ExtraSettings } from './ExtraColumnSettingsService';

interface ColumnDraft {
  column?: ReportColumn;
  values: ColumnValues;
  /** The user's changes in a form with further column settings, which another team provides. */
  extraChanges: ExtraSettings;
  isExtraValid: boolean;
  hasFormFailed: boolean;
}

const createDraft = (column?: ReportColumn): ColumnDraft => ({
  column,
  values: readColumnValues(column ?? {}),
  extraChanges: {},
  isExtraValid: true,
  hasFormFailed: false,
});

/** The user's changes of a column. Late changes of a previous column are ignored. */
export function useColumnDraft(column?: ReportColumn) {
  const [kept, setDraft] = useState(() => createDraft(column));
  const draft = kept.column === column ? kept : createDraft(column);
  if (draft !== kept) setDraft(draft);

  const update = (getChanges: (old: ColumnDraft) => Partial<ColumnDraft>) =>
    setDraft((old) => (old.column === column ? { ...old, ...getChanges(old) } : old));
  return {
    ...draft,
    update: (changes: Partial<ColumnDraft>) => update(() => changes),
    changeValues: (changes: Partial<ColumnValues>) =>
      update(({ values }) => ({ values: { ...values, ...changes } })),
    changeExtra: (changes: ExtraSettings) =>
      update(({ extraChanges }) => ({ extraChanges: { ...extraChanges, ...changes } })),
  };
}

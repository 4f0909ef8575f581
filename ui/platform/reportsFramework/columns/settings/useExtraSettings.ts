import { ask, Event, emitter } from '@tovu/runtime';
import { type ComponentType, useCallback } from 'react';
import { useAsync } from '../../../core/react/hooks/commonHooks';
import { isObject } from '../../../runtime/objects/objectUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { ExtraColumnSettingsService, type ExtraSettings } from './ExtraColumnSettingsService';

/** What a module's form gets. */
export interface ExtraSettingsFormProps {
  extraSettings: ExtraSettings;
  /** Takes what changes. */
  onExtraSettingsChange: (changes: ExtraSettings) => void;
  onExtraSettingsValid: (isValid: boolean) => void;
  uiMetadata: ExtraSettings;
}

/** The form of a column's own settings, and how they are until somebody changes them. */
export function useExtraSettings(column: ReportColumn | undefined, reportId: string) {
  const type = column?.column_settings?.type;
  const load = useCallback(async () => {
    if (!column || !type) return { column };
    try {
      return { column, loaded: await loadForm(column, type, reportId) };
    } catch (error) {
      const name = column.name;
      console.error(`Error while receiving extra column settings data for ${name}`, error);
      return { column };
    }
  }, [column, type, reportId]);
  const { data, isLoading, refresh } = useAsync(load);
  const isCurrent = data?.column === column;
  return {
    hasForm: Boolean(type),
    isLoading: Boolean(type) && (isLoading || !isCurrent),
    loaded: isCurrent ? data?.loaded : undefined,
    reload: refresh,
  };
}

async function loadForm(column: ReportColumn, type: string, reportId: string) {
  // A part of a column that repeats has the settings of the whole.
  const columnName = column.parentName ?? column.name;
  const data = await ExtraColumnSettingsService.getExtraSettingsData({ reportId, columnName });
  const Form = await askForForm(type);
  const applied = column.column_settings?.settings;
  return {
    Form,
    uiMetadata: data.metadata ?? {},
    settings: isObject(applied) ? applied : (data.settings ?? {}),
  };
}

async function askForForm(type: string) {
  const event = Event.LoadExtReportExtraColumnSettingsForm;
  // Nobody would ever answer.
  if (!emitter.isHeard(event)) throw new Error(`No module is there for type: ${type}`);
  const module = await ask<{ default?: ComponentType<ExtraSettingsFormProps> }>(event, type);
  if (typeof module?.default !== 'function') {
    throw new Error(`Default export is not valid for type: ${type}`);
  }
  return module.default;
}

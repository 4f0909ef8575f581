import { ask, Event, emitter } from '@tovu/runtime';
import { type ComponentType, useCallback } from 'react';
import { useAsync } from '../../../core/react/hooks/commonHooks';
import { isObject } from '../../../runtime/objects/objectUtils';
import type { ReportColumn } from '../../model/reportRecords';
import { ExtraColumnSettingsService, type ExtraSettings } from './ExtraColumnSettingsService';

/** The props of a form with further column settings, which another team provides. */
export interface ExtraSettingsFormProps {
  extraSettings: ExtraSettings;
  /** Called with the changed settings only. */
  onExtraSettingsChange: (changes: ExtraSettings) => void;
  onExtraSettingsValid: (isValid: boolean) => void;
  uiMetadata: ExtraSettings;
}

/** Loads another team's form for further settings of a column, and the current settings. */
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
  // For columns that repeat, such as "Job 1" and "Job 2", the service has the data under a shared name.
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
  // Without a listener for the event, the request for the form would wait forever.
  if (!emitter.isHeard(event)) throw new Error(`No module is there for type: ${type}`);
  const module = await ask<{ default?: ComponentType<ExtraSettingsFormProps> }>(event, type);
  if (typeof module?.default !== 'function') {
    throw new Error(`Default export is not valid for type: ${type}`);
  }
  return module.default;
}

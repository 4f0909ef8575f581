import { useMemo } from 'react';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { wrapper } from '../../../core/react/wrapper';
import { fromNormalizedOptionValue, toNormalizedOptionValue } from '../common/lookupOptions';
import type { ReportLookupOption, ReportRowSelectionSettings } from '../common/reportContract';
import {
  type LookupOwnerProps,
  type ReportLookupSettings,
  useLookupSettings,
} from '../common/useLookupSettings';
import type { ChosenRecords } from './MultiSelectReportLookup';

interface OwnerProps extends LookupOwnerProps {
  /** Records with a key and a name in the fields that `settings` specifies, or the id of a stored set. */
  value?: readonly object[] | string | null;
  /** Called with a new `value`, or with null if nothing is selected. */
  onChange?: (value: object[] | string | null, name?: string) => void;
  /** Used if the `settings` of the lookup contain no `reportRowSelectionSettings`. */
  reportRowSelectionSettings?: ReportRowSelectionSettings;
}

const NONE: readonly ReportLookupOption[] = [];

/** Makes a lookup in which the user selects records of one kind, such as employees. */
export const WithMultiSelectLookupSettings = (settings: ReportLookupSettings) =>
  wrapper('WithMultiSelectLookupSettings', createHook(settings));

const createHook = (settings: ReportLookupSettings) => (props: OwnerProps) =>
  useSettings(settings, props);

function useSettings(settings: ReportLookupSettings, props: OwnerProps) {
  const given = useSameWhileEqual(props.value);
  const value = useMemo(
    (): ChosenRecords | null | undefined =>
      typeof given === 'string'
        ? given
        : given?.flatMap((record) => toNormalizedOptionValue(record, settings) ?? []),
    [given, settings],
  );
  const toRecords = (options: readonly ReportLookupOption[]) =>
    options.map((option) => fromNormalizedOptionValue(option, settings));
  return {
    ...useLookupSettings(settings, props, typeof value === 'string' || !value ? NONE : value),
    value,
    onChange: (next: ChosenRecords | null) =>
      props.onChange?.(typeof next === 'string' || !next ? next : toRecords(next), props.name),
    itemsPlaceholder: props.itemsPlaceholder ?? settings.itemsPlaceholder,
    browseLabel: props.browseLabel ?? settings.browseLabel,
    reportRowSelectionSettings:
      settings.reportRowSelectionSettings ?? props.reportRowSelectionSettings,
  };
}

import { useMemo } from 'react';
import { useSameWhileEqual } from '../../../core/react/hooks/useSameWhileEqual';
import { wrapper } from '../../../core/react/wrapper';
import { fromNormalizedOptionValue, toNormalizedOptionValue } from '../common/lookupOptions';
import type { ReportLookupOption } from '../common/reportContract';
import {
  type LookupOwnerProps,
  type ReportLookupSettings,
  useLookupSettings,
} from '../common/useLookupSettings';

interface OwnerProps extends LookupOwnerProps {
  /** A record with a key and a name, in the fields that `settings` specifies. */
  value?: object | null;
  /** Called with a new `value`, or with null if nothing is selected. */
  onChange?: (value: object | null, name?: string) => void;
}

const NONE: readonly ReportLookupOption[] = [];

/** Makes a lookup in which the user selects a record of one kind, such as an employee. */
export const withSingleSelectLookupSettings = (settings: ReportLookupSettings) =>
  wrapper('withSingleSelectLookupSettings', (props: OwnerProps) => {
    const value = useSameWhileEqual(toNormalizedOptionValue(props.value, settings));
    const chosen = useMemo(() => (value ? [value] : NONE), [value]);
    return {
      ...useLookupSettings(settings, props, chosen),
      value,
      onChange: (option: ReportLookupOption | null) =>
        props.onChange?.(option && fromNormalizedOptionValue(option, settings), props.name),
      reportRowSelectionSettings: settings.reportRowSelectionSettings,
    };
  });

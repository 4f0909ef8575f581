/*
 * Translates between the depots of the service and those of the form. One function gives the dated
 * field its select, the other brings edited rows back into the service's format. completeProfile
 * uses the second both to detect changes and to build what is sent.
 */
import { localize } from '@tovu/i18n';
import type { ComponentProps } from 'react';
import type { EffectiveDatedRenderConfig } from '../../../../ui/platform/components/datedRows/EffectiveDatedRenderConfig';
import { SelectUnified } from '../../../../ui/platform/components/selection/SelectUnified';
import { readRecords } from '../../../../ui/platform/core/collections/readRecords';
import './texts';

interface Depot {
  id: number;
  name: string;
}

interface DepotSelectProps
  extends Omit<ComponentProps<typeof SelectUnified>, 'value' | 'onChange'> {
  value?: Depot | null;
  onChange?: (depot: Depot | null) => void;
}

/** Configures the profile's field for the depots where the user works. `given` lists all depots. */
export function createDepotConfig(given: unknown): EffectiveDatedRenderConfig {
  const depots = readRecords(given as { id: number; display_name: string }[]).map(
    ({ id, display_name }) => ({
      id,
      name: display_name,
    }),
  );
  // Each call of createDepotConfig makes a new component type, so calling it during rendering
  // would mount the select anew each time. Ids are compared as text, so 3 and "3" match, and an id
  // that isn't in the list gives null.
  const DepotSelect = ({ value, onChange, ...props }: DepotSelectProps) => (
    <SelectUnified
      {...props}
      options={depots}
      labelFieldName="name"
      valueFieldName="id"
      allowEmpty
      value={value?.id}
      onChange={(id) => onChange?.(depots.find((depot) => String(depot.id) === String(id)) ?? null)}
    />
  );
  const label = localize('site.profile.depot');
  return {
    Component: DepotSelect,
    ComponentPropsBuilder: ({ value }, errorProps, { isReadOnly, isDisabled, isRequired }) => ({
      fieldName: 'depot',
      fieldLabel: label,
      label,
      value,
      isReadOnly,
      disabled: isDisabled,
      required: isRequired,
      ...errorProps,
    }),
    ComponentValidator: (value, _props, checkRequired, inputProps) =>
      checkRequired({ value, props: inputProps }),
  };
}

/**
 * The first shape is the service's own, the second is that of an edited row, whose `id` holds a
 * whole depot.
 */
type Row =
  | { id: number | null; display_name?: string; effective_from: string }
  | { id?: Depot | null; date_from?: string };

/** Converts the depots where an employee works to the service's format, if the user has edited them. */
export function toStoredDepots(value: unknown) {
  // Null or undefined counts as no rows. A row with `effective_from` passes unchanged, so
  // converting twice does no harm. An edited row { id: { id: 3, name: 'Porto' }, date_from: d }
  // becomes { id: 3, display_name: 'Porto', effective_from: d }.
  const { ttoc = [], ...others } = (value ?? {}) as { ttoc?: readonly Row[] };
  return {
    ...others,
    ttoc: readRecords(ttoc).map((row) =>
      'effective_from' in row
        ? row
        : { id: row.id?.id ?? null, display_name: row.id?.name, effective_from: row.date_from },
    ),
  };
}

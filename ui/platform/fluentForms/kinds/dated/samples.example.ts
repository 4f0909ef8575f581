/*
 * Provides example values and settings for the dated kinds of fields. createConfig builds the
 * settings of an input, once around a text input and once around DepotSelect, which adapts a
 * select to work with whole depot objects.
 */
import { type ComponentProps, createElement, type ElementType } from 'react';
import type { EffectiveDatedRenderConfig } from '../../../components/datedRows/EffectiveDatedRenderConfig';
import { TextInput } from '../../../components/formControls/inputs/TextInput';
import { SelectUnified } from '../../../components/selection/SelectUnified';
import type { Samples } from '../Samples.example';

/** Creates the settings for the input that edits one value of a history with dates. */
const createConfig = (Component: ElementType, label: string): EffectiveDatedRenderConfig => ({
  Component,
  // The error props come last, so they win over the props set here if both have the same name.
  ComponentPropsBuilder: ({ value }, errorProps, { isReadOnly, isDisabled, isRequired }) => ({
    fieldName: 'value',
    fieldLabel: label,
    label,
    value,
    isReadOnly,
    disabled: isDisabled,
    required: isRequired,
    ...errorProps,
  }),
  // The only check is the required one; its result is returned unchanged.
  ComponentValidator: (value, _props, checkRequired, inputProps) =>
    checkRequired({ value, props: inputProps }),
});

/**
 * The ids start at 1, so Depot A has id 1. The objects have the same shape as the id of a TTOCRow.
 */
const DEPOTS = ['Depot A', 'Depot B', 'Depot C'].map((name, index) => ({ id: index + 1, name }));

interface DepotSelectProps
  extends Omit<ComponentProps<typeof SelectUnified>, 'value' | 'onChange'> {
  /**
   * Replaces the select's own value and onChange types, since callers pass and receive a depot,
   * not its id.
   */
  value?: (typeof DEPOTS)[number] | null;
  onChange?: (depot: (typeof DEPOTS)[number] | null) => void;
}

const DepotSelect = ({ value, onChange, ...props }: DepotSelectProps) =>
  createElement(SelectUnified, {
    ...props,
    options: DEPOTS,
    labelFieldName: 'name',
    valueFieldName: 'id',
    allowEmpty: true,
    value: value?.id,
    // The ids are compared as text: '2' finds Depot B. An id that matches no depot, as after
    // clearing, becomes null.
    onChange: (id) => onChange?.(DEPOTS.find((depot) => String(depot.id) === id) ?? null),
  });

/**
 * The simple field has no settings, so its type falls back to CHAR. The lookup shows currentTTOC
 * as given, without deriving it from the dates.
 */
export const samples: Samples<'dated'> = {
  effective_dated_group_config_field: {
    value: [
      { id: 'Grade 1', date_from: '1900-12-31', isDisabled: true },
      { id: 'Grade 2', date_from: '2026-05-01' },
    ],
    uiTypeProps: { renderConfig: createConfig(TextInput, 'Pay grade') },
  },
  'simple-effective-dated-field': {
    value: [
      { id: 'Night shift', date_from: '1900-12-31', isDisabled: true },
      { id: 'Early shift', date_from: '2026-05-01' },
    ],
  },
  ttoc_lookup: {
    value: {
      ttoc: [
        { id: 1, display_name: 'Depot A', effective_from: '1900-12-31' },
        { id: 2, display_name: 'Depot B', effective_from: '2026-05-01' },
      ],
      currentTTOC: { id: 2, display_name: 'Depot B' },
    },
    uiTypeProps: { renderConfig: createConfig(DepotSelect, 'Depot') },
  },
};

import type { ComponentType } from 'react';
import {
  BSNInput,
  type NationalIdInputProps,
  NINInput,
  SINInput,
  SSNInput,
} from '../../../components/nationalIds/nationalIdInputs';
import { buildFieldComponent } from '../../frame/buildFieldComponent';
import { getReadOnlyDisplayValue } from '../../frame/ReadOnlyField';

type Settings = Partial<NationalIdInputProps> & { readonly?: boolean };

/** The input draws the read-only state, too: it hides what it hides from those who may edit. */
const createKind = (name: string, Input: ComponentType<NationalIdInputProps>) =>
  buildFieldComponent<string, Settings>({
    name,
    isCustomReadOnlyView: true,
    Component: ({ input, settings: { readonly, ...settings }, fieldModel }) => {
      const isReadOnly = input.isReadOnly || readonly;
      const value = input.value ?? '';
      return (
        <Input
          {...settings}
          {...input}
          value={isReadOnly ? getReadOnlyDisplayValue(value) : value}
          isReadOnly={isReadOnly}
          showError={input.error}
          buttonAriaLabel={fieldModel._display?.buttonAriaLabel}
        />
      );
    },
  });

export const RenderBSNInputComp = createKind('RenderBSNInputComp', BSNInput);
export const RenderNINInputComp = createKind('RenderNINInputComp', NINInput);
export const RenderSINInputComp = createKind('RenderSINInputComp', SINInput);
export const RenderSSNInputComp = createKind('RenderSSNInputComp', SSNInput);

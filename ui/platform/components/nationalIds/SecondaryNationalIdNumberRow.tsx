/*
 * Shows one further identity number whose kind is fixed, with a button to delete it. The kind's id
 * selects the input component, names the field and accompanies each change or deletion, so the
 * parent knows which number is meant. The value comes in through the props and isn't kept here.
 */
import { localize } from '@tovu/i18n';
import { useEffect, useRef } from 'react';
import { joinLabel } from '../../core/text/punctuation';
import { IconButton } from '../buttons/IconButton';
import { CompactFontIconButtonsOn } from '../density/Density';
import type { FieldElement } from '../formControls/baseInput/BaseInputProps';
import { FormGridItemCombo } from '../layout/FormGridItemCombo';
import { LayoutColumns } from '../layout/LayoutColumns';
import { NATIONAL_ID_KINDS } from './nationalIdKinds';
import type { NationalIdTypeConfig } from './nationalIdNumbersUtils';
import type { NumberRowProps } from './PrimaryNationalIdNumberRow';
import { VerificationLink } from './VerificationLink';
import './texts';

interface SecondaryRowProps extends NumberRowProps {
  config: NationalIdTypeConfig;
  /** Whether the identity number's row has just been added, so that its input receives the focus. */
  isNew?: boolean;
  /**
   * Gets the kind as well as the value, because the input reports its value alone.
   */
  onChange: (type: string, value: string) => void;
  onDeleteItem: (type: string) => void;
}

/** One of an employee's secondary identity numbers. */
export function SecondaryNationalIdNumberRow({
  config,
  isNew,
  isVeifySSNLinkShown,
  onChange,
  onDeleteItem,
  ...number
}: SecondaryRowProps) {
  const { id, display_name, _access } = config;
  const input = useRef<FieldElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only a row that has just been added gets the focus.
  useEffect(() => {
    // Runs once after mounting, when React has already set the ref. A later change of `isNew`
    // therefore doesn't pull the focus away from another field.
    if (isNew) input.current?.focus();
  }, []);
  const NumberInput = NATIONAL_ID_KINDS[id]?.component;
  // Must stay below the hooks, since React needs the same hooks in the same order on every render.
  if (!NumberInput) return null;
  // Deleting requires both a row that isn't read-only and edit access to the kind; without
  // `_access`, there is no button.
  return (
    <>
      <LayoutColumns isForm classNames="m-bottom-align">
        <FormGridItemCombo.InputInlineAction>
          <NumberInput
            {...number}
            displayLabel
            isLabelWrap
            name={id}
            config={config}
            inputRef={input}
            onChange={(value) => onChange(id, value)}
          />
          {!number.isReadonly && _access?.edit && (
            <CompactFontIconButtonsOn>
              <IconButton
                iconName="icon-delete"
                title={localize('core.delete')}
                ariaLabel={joinLabel(localize('core.delete'), display_name)}
                onClick={() => onDeleteItem(id)}
              />
            </CompactFontIconButtonsOn>
          )}
        </FormGridItemCombo.InputInlineAction>
      </LayoutColumns>
      {isVeifySSNLinkShown && id === 'SSN' && <VerificationLink isBlock />}
    </>
  );
}

import type { ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useRandomId } from '../../core/react/hooks/useRandomId';
import { listChildren } from '../../core/react/listChildren';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { isSlot } from '../../core/react/slots';
import { getColorTokenByName } from '../theming/tokensUtils';
import { checkComposition } from './checkComposition';
import { FatItemAccordion } from './FatItemAccordion';
import { FatItemContext } from './FatItemContext';
import {
  FatItemActionButtons,
  FatItemAvatar,
  FatItemBody,
  FatItemCheckBox,
  FatItemContent,
  FatItemIcon,
  FatItemTag,
  FatItemTitle,
} from './fatItemSlots';
import './FatItem.css';

const validator = new ModifiersValidator({
  'm-top-alignment': true,
  'm-padding': true,
  'm-border': true,
  'm-dashed-border': true,
});

interface FatItemProps {
  /** The parts below, as they are: wrapped ones aren't recognised. */
  children?: ReactNode;
  modifiers?: ModifiersValue;
  /** Names of colour tokens. */
  borderColorToken?: string;
  backgroundColorToken?: string;
}

/** One record of a list, with all that can be known of it and done with it. */
export function FatItem({
  children,
  modifiers,
  borderColorToken,
  backgroundColorToken,
}: FatItemProps) {
  const ids = { titleId: useRandomId(), bodyId: useRandomId() };
  const surface = useBackgroundModifiers();
  const slots = listChildren(children);
  checkComposition(slots);
  return (
    <FatItemContext value={ids}>
      <div
        className={classNames(
          surface,
          validator.getModifiers(modifiers),
          'c-fat-item',
          borderColorToken && 'm-border',
        )}
        data-test="fat-item"
        style={{
          borderColor: getColorTokenByName(borderColorToken) || undefined,
          backgroundColor: getColorTokenByName(backgroundColorToken) || undefined,
        }}
      >
        {slots.filter((slot) => isSlot(slot, FatItemCheckBox))}
        <div className="c-fat-item__box">
          {slots.filter((slot) => !isSlot(slot, FatItemCheckBox))}
        </div>
      </div>
    </FatItemContext>
  );
}

FatItem.CheckBox = FatItemCheckBox;
FatItem.Avatar = FatItemAvatar;
FatItem.Icon = FatItemIcon;
FatItem.Content = FatItemContent;
FatItem.Title = FatItemTitle;
FatItem.Body = FatItemBody;
FatItem.Tag = FatItemTag;
FatItem.Actions = FatItemActionButtons;
FatItem.Accordion = FatItemAccordion;

/*
 * Draws a record from the parts passed as children and gives developers an error if they are
 * combined wrongly. FatItem makes one id for the title and one for the body and shares them
 * through FatItemContext, where the check box finds them for its label. Children are listed and
 * checked first; then check boxes are put before a box with all the rest.
 */
import { isValidElement, type ReactNode } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { throwErrorInDev } from '../../core/errors/debugUtils';
import type { ModifiersValue } from '../../core/react/classNames';
import { useBackgroundModifiers } from '../../core/react/hooks/modifierHooks';
import { useRandomId } from '../../core/react/hooks/useRandomId';
import { listChildren } from '../../core/react/listChildren';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { findSlot, isSlot } from '../../core/react/slots';
import { MetaData } from '../display/MetaData';
import { getColorTokenByName } from '../theming/tokensUtils';
import { FatItemAccordion } from './FatItemAccordion';
import { FatItemContext } from './FatItemContext';
import {
  FatItemActionButtons,
  FatItemAvatar,
  FatItemBody,
  FatItemCheckBox,
  FatItemContent,
  FatItemIcon,
  FatItemNameValuePairs,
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
  /** `FatItem.Content` and other parts of an item. Parts inside wrapper components aren't recognized. */
  children?: ReactNode;
  modifiers?: ModifiersValue;
  /** The name of the colour token for the item's border. */
  borderColorToken?: string;
  backgroundColorToken?: string;
}

/** A record in a list, with its details and actions. */
export function FatItem({
  children,
  modifiers,
  borderColorToken,
  backgroundColorToken,
}: FatItemProps) {
  // Both ids exist even if the item has no body. The label of the check box then refers to an id
  // without an element, which adds nothing to the name.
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

// These are the same functions that the checks and filters compare with, so a part counts only if
// its element type is exactly one of them.
FatItem.CheckBox = FatItemCheckBox;
FatItem.Avatar = FatItemAvatar;
FatItem.Icon = FatItemIcon;
FatItem.Content = FatItemContent;
FatItem.Title = FatItemTitle;
FatItem.Body = FatItemBody;
FatItem.Tag = FatItemTag;
FatItem.Actions = FatItemActionButtons;
FatItem.Accordion = FatItemAccordion;

/**
 * Makes a test for elements whose type is in the list. Text isn't an element, so it's refused.
 */
const isOneOf = (slots: unknown[]) => (child: ReactNode) =>
  isValidElement(child) && slots.includes(child.type);

const MOST_ACTIONS = 3;

/** Reports mistakes in how a list item is composed to developers, such as unexpected children. */
function checkComposition(slots: ReactNode[]) {
  // Without a content part there is nothing to list, and the item is reported for its missing
  // title.
  const content = listChildren(findSlot(slots, FatItemContent)?.props.children);
  const body = listChildren(findSlot(content, FatItemBody)?.props.children);
  // Positions in the body, or -1 for a part that isn't there. Pairs at 0 and metadata at 1 are the
  // wrong order. Metadata alone gives -1 and 0, which would look wrong too if pairs weren't
  // required to be at least 0.
  const [pairs, metadata] = [FatItemNameValuePairs, MetaData].map((part) =>
    body.findIndex(isOneOf([part])),
  );
  const { actions = [] } = findSlot(content, FatItemActionButtons)?.props ?? {};
  const isInItem = isOneOf([FatItemCheckBox, FatItemAvatar, FatItemIcon, FatItemContent]);
  const isInContent = isOneOf([
    FatItemTitle,
    FatItemBody,
    FatItemTag,
    FatItemActionButtons,
    FatItemAccordion,
  ]);
  // The order counts when several rules are broken, since the first error that is thrown hides the
  // later ones.
  const checks: [isBroken: boolean, message: string][] = [
    [actions.length > MOST_ACTIONS, 'FatItemActionButtons contains more then three actions'],
    [!slots.every(isInItem), 'FatItem contains unexpected children'],
    [!content.every(isInContent), 'FatItem.Content contains unexpected children'],
    [!findSlot(content, FatItemTitle), 'FatItem.Content does not contain title children'],
    [
      Boolean(findSlot(slots, FatItemAvatar) && findSlot(slots, FatItemIcon)),
      'FatItem contains both FatItemAvatar and FatItemIcon',
    ],
    [
      pairs !== undefined && metadata !== undefined && pairs >= 0 && metadata > pairs,
      'Incorrect order of FatItem.Body children. Metadata should be placed before Name-Value pairs',
    ],
  ];
  for (const [isBroken, message] of checks) {
    if (isBroken) throwErrorInDev(message);
  }
}

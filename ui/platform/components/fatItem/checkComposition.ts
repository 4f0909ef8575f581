/*
 * Checks the parts of a list item against fixed rules and hands a message for each broken one to
 * throwErrorInDev. It descends from the item's parts to the content and from there to the body and
 * the actions, by component type, so a part inside a wrapper component isn't found.
 */
import { isValidElement, type ReactNode } from 'react';
import { throwErrorInDev } from '../../core/errors/debugUtils';
import { listChildren } from '../../core/react/listChildren';
import { findSlot } from '../../core/react/slots';
import { MetaData } from '../display/MetaData';
import { FatItemAccordion } from './FatItemAccordion';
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

const isOneOf = (slots: unknown[]) => (child: ReactNode) =>
  isValidElement(child) && slots.includes(child.type);

/**
 * The highest number allowed: three actions pass, a fourth is reported.
 */
const MOST_ACTIONS = 3;

/** Reports what doesn't belong into an item, or not there. */
export function checkComposition(slots: ReactNode[]) {
  const content = listChildren(findSlot(slots, FatItemContent)?.props.children);
  const body = listChildren(findSlot(content, FatItemBody)?.props.children);
  const [pairs, metadata] = [FatItemNameValuePairs, MetaData].map((part) =>
    body.findIndex(isOneOf([part])),
  );
  // A missing action part and one without actions both count as an empty list.
  const { actions = [] } = findSlot(content, FatItemActionButtons)?.props ?? {};
  const isInItem = isOneOf([FatItemCheckBox, FatItemAvatar, FatItemIcon, FatItemContent]);
  const isInContent = isOneOf([
    FatItemTitle,
    FatItemBody,
    FatItemTag,
    FatItemActionButtons,
    FatItemAccordion,
  ]);
  // All conditions are computed before the first report. The order matters if reporting throws: a
  // p element in place of the content is reported as unexpected, not as a missing title.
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

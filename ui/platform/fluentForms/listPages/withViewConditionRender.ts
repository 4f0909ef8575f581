import { Config } from '@tovu/runtime';
import { createElement, type FunctionComponent } from 'react';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import { type AnyComponent, copyStatics, type Wrapped } from '../../core/react/wrapper';
import { Device } from '../../core/shell/Device';

/** The types of pages on which a component is shown, by default all. */
export interface ViewConditions {
  /** Shows the component only within the pages of the classic site. */
  isOnlyVisibleInBlendedUi?: boolean;
  /** Shows the component only outside the classic site. Code of other teams relies on the misspelling. */
  isOnlyVisibeInNewUi?: boolean;
  /** Hides the component in the phone app, except within the pages of the classic site. */
  notShowInNewUiForHybridDevice?: boolean;
}

function isShownHere({
  isOnlyVisibleInBlendedUi = false,
  isOnlyVisibeInNewUi = false,
  notShowInNewUiForHybridDevice = false,
}: ViewConditions) {
  if (isOnlyVisibleInBlendedUi && isOnlyVisibeInNewUi) {
    throw new Error(
      'Only one of [isOnlyVisibleInBlendedUi, isOnlyVisibeInNewUi] props can be true',
    );
  }
  if (Config.isBlendedUX) return !isOnlyVisibeInNewUi;
  return !isOnlyVisibleInBlendedUi && !(notShowInNewUiForHybridDevice && Device.hybrid);
}

/** Gives a component the props of `ViewConditions`, which show it only on some types of pages. */
export const withViewConditionRender =
  () =>
  <C extends AnyComponent>(component: C) => {
    const Inner = component as unknown as FunctionComponent<object>;
    const Outer = (props: ViewConditions) =>
      isShownHere(props) ? createElement(Inner, props) : null;
    Outer.displayName = `withViewConditionRender(${getComponentDisplayName(Inner)})`;
    return copyStatics(component, Outer) as unknown as Wrapped<C, object, ViewConditions>;
  };

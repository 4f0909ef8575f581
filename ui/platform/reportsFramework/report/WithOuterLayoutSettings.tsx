import { createElement, type FunctionComponent } from 'react';
import { getComponentDisplayName } from '../../core/react/getComponentDisplayName';
import type { AnyComponent } from '../../core/react/wrapper';
import type { OuterLayoutType } from './reportParts';

/** A report that is embedded in a page of its own has the room of that page. */
export function WithOuterLayoutSettings(component: AnyComponent) {
  const Inner = component as unknown as FunctionComponent<object>;
  function Outer(props: { outerLayoutType?: OuterLayoutType }) {
    const report = createElement(Inner, props);
    if (props.outerLayoutType !== 'PAGE') return report;
    return <div className="c-outer-layout-settings m-outer-layout-type-page">{report}</div>;
  }
  Outer.displayName = `WithOuterLayoutSettings(${getComponentDisplayName(Inner)})`;
  return Outer;
}

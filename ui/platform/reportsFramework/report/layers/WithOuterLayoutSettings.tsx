import { createElement } from 'react';
import { customWrapper } from '../../../core/react/wrapper';
import type { OuterLayoutType } from '../parts/reportParts';

/** A report that is embedded in a page of its own has the room of that page. */
export const WithOuterLayoutSettings = customWrapper(
  'WithOuterLayoutSettings',
  function InOuterLayout(props: { outerLayoutType?: OuterLayoutType }, Inner) {
    const report = createElement(Inner, props);
    if (props.outerLayoutType !== 'PAGE') return report;
    return <div className="c-outer-layout-settings m-outer-layout-type-page">{report}</div>;
  },
);

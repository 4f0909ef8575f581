import { useState } from 'react';
import type { ReportSelector } from '../../../services/reports/reportViewRecords';
import { HeaderSearchComponent } from './HeaderSearchComponent';

const create = (type: string): ReportSelector => ({
  type,
  name: type,
  is_visible: true,
  parameters: { SearchText: '' },
});

/** Shows all forms of a report's search at once, also the button that phones have instead of fields. */
export function BothSearches() {
  const [selectors, setSelectors] = useState(() =>
    ['TextSearch', 'FullTextSearch'].map((type) => create(type)),
  );
  const shared = { selectors, onApplySelectors: setSelectors };
  return (
    <>
      <HeaderSearchComponent {...shared} />
      <HeaderSearchComponent {...shared} selectors={selectors.slice(1)} mode="embedded" />
      <HeaderSearchComponent {...shared} mode="mobile" />
      <code>{JSON.stringify(selectors.map(({ parameters }) => parameters))}</code>
    </>
  );
}

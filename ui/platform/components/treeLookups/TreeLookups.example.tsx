/*
 * Shows both tree fields, one for several pages and one for a single page, on the same sample
 * tree. Each example holds the value in its own state, as the fields expect of their callers.
 */
import { useState } from 'react';
import { LayoutColumns } from '../layout/LayoutColumns';
import { buildPages } from './examplePages.example';
import type { PageId } from './pageNodes';
import { TreeMultiSelectLookup } from './TreeMultiSelectLookup';
import { TreeSingleSelectLookup } from './TreeSingleSelectLookup';

const PAGES = buildPages({
  'My data': { Address: 1, 'Bank accounts': 1, Documents: { Contracts: 1, Payslips: 1 } },
  Time: { Timesheet: 1, 'Time off': { Requests: 1, Balances: 1, Calendar: 1 }, 'Clock in': 1 },
  Reports: { Archive: { Report: 2000 }, Headcount: 1 },
});

export function SeveralPages() {
  // The field reports an empty selection from its popup as undefined, which the handler turns into
  // null to fit this state.
  const [value, setValue] = useState<readonly PageId[] | null>(['Requests', 'Balances']);
  return (
    <LayoutColumns isForm>
      <TreeMultiSelectLookup
        label="Pages in the menu"
        tree={PAGES}
        value={value}
        onChange={(ids) => setValue(ids ?? null)}
      />
    </LayoutColumns>
  );
}

export function OnePage() {
  // Undefined stands for no page, so the setter can serve as the handler directly.
  const [value, setValue] = useState<PageId | undefined>('Timesheet');
  return (
    <LayoutColumns isForm>
      <TreeSingleSelectLookup
        label="First page"
        popupTitle="Choose the first page"
        pages={PAGES}
        value={value}
        onChange={setValue}
      />
    </LayoutColumns>
  );
}

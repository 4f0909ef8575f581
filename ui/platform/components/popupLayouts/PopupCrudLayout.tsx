/*
 * Lets the header and the content of a popup share whether there are tabs. The layout holds that
 * flag and provides it with its setter through a context, from which the content takes its role.
 */
import { type ReactNode, useContext, useMemo, useState } from 'react';
import { PageLayoutTabsContext } from '../tabs/PageLayoutTabsContext';
import { PopupCrudLayoutHeader } from './PopupCrudLayoutHeader';
import './PopupCrudLayout.css';

interface WithChildren {
  children?: ReactNode;
}

/** The frame of a popup that edits a record: its employee and its tabs, then the content. */
export function PopupCrudLayout({ children }: WithChildren) {
  const [hasTabs, onToggleTabs] = useState(false);
  // Memoized so that consumers of the context render again only when `hasTabs` changes; the state
  // setter is stable and needs no dependency.
  const tabs = useMemo(() => ({ hasTabs, onToggleTabs }), [hasTabs]);
  return (
    <PageLayoutTabsContext value={tabs}>
      <div className="c-crud-layout m-styling-gray">{children}</div>
    </PageLayoutTabsContext>
  );
}

const PopupCrudLayoutContent = ({ children }: WithChildren) => (
  <div
    className="c-crud-layout-content"
    role={useContext(PageLayoutTabsContext)?.hasTabs ? 'tabpanel' : undefined}
  >
    <div className="c-crud-layout-content__wrap">{children}</div>
  </div>
);

PopupCrudLayout.Header = PopupCrudLayoutHeader;
PopupCrudLayout.Content = PopupCrudLayoutContent;

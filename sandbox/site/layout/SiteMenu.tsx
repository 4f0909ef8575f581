import { useEffect, useRef, useState } from 'react';
import { Icon } from '../../../ui/platform/components/icons/Icon';
import { classNames } from '../../../ui/platform/core/dom/domUtils';
import { NavigationModel } from '../../../ui/platform/core/navigation/NavigationModel';
import type { NavItem } from '../../../ui/platform/core/navigation/navItems';
import { useObservableValue } from '../../../ui/platform/core/react/hooks/commonHooks';
import { counters } from '../data/counters';
import { closeMenu, menuState } from './menuState';
import { getMenuPlace, place } from './place';
import './SiteMenu.css';

/** Icons by the address of the menu item. */
const GLYPHS: Record<string, string> = {
  assistant: 'icon-pxp',
  todo: 'icon-select-all',
  time: 'icon-request',
  employee: 'icon-username',
  team: 'icon-team',
  reports: 'icon-reports',
  settings: 'icon-settings',
};

/** The service's menu: the user's own pages, the pages for managers, and the settings. */
export function SiteMenu() {
  const { isOpen, isBeside } = useObservableValue(menuState);
  const current = useObservableValue(place);
  useSurroundings(isOpen, isBeside);
  // On phones, the menu is rendered when the user opens it for the first time.
  const [isWanted, setIsWanted] = useState(false);
  if (!isWanted && (isOpen || isBeside)) setIsWanted(true);
  if (!isWanted) return null;
  const stack = NavigationModel.getNavStack(getMenuPlace(current));
  const { employee, manager, settings } = NavigationModel;
  return (
    <>
      {[employee, manager, settings].map(
        (items, index) =>
          items.length > 0 && (
            <ul key={index} className="site-menu__group">
              {items.map(
                (item) => item.visible && <Entry key={item.url} item={item} stack={stack} />,
              )}
            </ul>
          ),
      )}
    </>
  );
}

/** Sets the class name for an open menu, and keeps the focus out of what is hidden or covered. */
function useSurroundings(isOpen: boolean, isBeside: boolean) {
  const isAbove = isOpen && !isBeside;
  useEffect(() => {
    const layout = document.getElementById('_layout');
    layout?.classList.toggle('m-menu-open', isOpen);
    document.getElementById('site-page')?.toggleAttribute('inert', isAbove);
    document.getElementById('site-menu')?.toggleAttribute('inert', !isOpen);
    if (!isAbove) return undefined;

    // A notice may stand above the header, so the menu's upper edge has to be measured.
    const top = document.getElementById('_head')?.getBoundingClientRect().bottom;
    layout?.style.setProperty('--site-menu-top', `${top}px`);
    const closeByKey = (event: KeyboardEvent) => {
      if (event.key !== 'Escape') return;
      closeMenu();
      document.querySelector<HTMLElement>('[aria-controls="site-menu"]')?.focus();
    };
    const closeByPress = ({ target }: Event) => {
      if (target === document.getElementById('site-body')) closeMenu();
    };
    document.addEventListener('keydown', closeByKey);
    document.addEventListener('click', closeByPress);
    return () => {
      document.removeEventListener('keydown', closeByKey);
      document.removeEventListener('click', closeByPress);
    };
  }, [isOpen, isAbove]);
}

interface EntryProps {
  item: NavItem;
  /** The current page's menu item, and the items that contain it. */
  stack: NavItem[];
}

/** A menu item with a single page links to it, under the page's name. Others expand to show pages. */
function Entry({ item, stack }: EntryProps) {
  const pages = item.children.filter(({ visible }) => visible);
  const isCurrent = stack.includes(item);
  const [isWanted, setIsWanted] = useState<boolean>();
  const entry = useRef<HTMLLIElement>(null);
  // The pages of an item near the menu's lower edge would otherwise expand out of view.
  useEffect(() => {
    if (isWanted) entry.current?.scrollIntoView({ block: 'nearest' });
  }, [isWanted]);
  if (pages.length < 2) {
    return <PageLink item={item} isCurrent={isCurrent} label={pages[0]?.label} hasIcon />;
  }
  const isExpanded = isWanted ?? isCurrent;
  return (
    <li ref={entry}>
      <button
        type="button"
        className={classNames('site-menu__entry', isCurrent && !isExpanded && 'm-current')}
        aria-expanded={isExpanded}
        onClick={() => setIsWanted(!isExpanded)}
      >
        <EntryIcon url={item.url} />
        <span className="site-menu__label">{item.label}</span>
        {!isExpanded && <Counter item={item} />}
        <Icon icon="icon-field-dpd" className="site-menu__arrow" />
      </button>
      {isExpanded && (
        <ul>
          {pages.map((page, index) => (
            <PageLink
              key={page.url}
              item={page}
              isCurrent={stack.includes(page)}
              counterOf={index === 0 ? item : undefined}
            />
          ))}
        </ul>
      )}
    </li>
  );
}

interface PageLinkProps {
  item: NavItem;
  isCurrent: boolean;
  label?: string;
  hasIcon?: boolean;
  counterOf?: NavItem;
}

const PageLink = ({
  item,
  isCurrent,
  label = item.label,
  hasIcon,
  counterOf = item,
}: PageLinkProps) => (
  <li>
    <a
      className={classNames('site-menu__entry', isCurrent && 'm-current')}
      href={`#${item.url}`}
      aria-current={isCurrent ? 'page' : undefined}
      onClick={closeMenu}
    >
      {hasIcon && <EntryIcon url={item.url} />}
      <span className="site-menu__label">{label}</span>
      <Counter item={counterOf} />
    </a>
  </li>
);

const EntryIcon = ({ url }: { url: string }) => <Icon icon={GLYPHS[url] ?? 'icon-home'} />;

/** How many tasks wait for the user on an item's pages, for items that have a counter. */
function Counter({ item }: { item: NavItem }) {
  const count = useObservableValue(counters)[item.counter?.type ?? ''];
  return count ? <span className="site-menu__counter">{count}</span> : null;
}

import { localize } from '@tovu/i18n';
import {
  isValidElement,
  type ReactNode,
  type Ref,
  useId,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { classNames } from '../../core/dom/domUtils';
import { rovingFocusKeyDown } from '../../core/dom/rovingFocus';
import type { ModifiersValue } from '../../core/react/classNames';
import {
  useBackgroundModifiers,
  useVisualRefreshModifier,
} from '../../core/react/hooks/modifierHooks';
import { listChildren } from '../../core/react/listChildren';
import { ModifiersValidator } from '../../core/react/ModifiersValidator';
import { Icon } from '../icons/Icon';
import { InlineMessages } from '../messages/InlineMessages';
import type { InlineMessageItem } from '../messages/messageKinds';
import './tabBase.css';
import './TabsSet.css';
import './texts';

interface TabProps {
  id: string;
  label: ReactNode;
  /** The content of the panel that is visible while the tab is selected. */
  children?: ReactNode;
  /** Marks a tab whose panel contains errors. */
  indicator?: 'error';
  /** Messages that are shown above the panel. */
  inlineMessages?: readonly InlineMessageItem[];
  trackingId: string;
}

/** Declares a tab with its panel; `TabsSet` renders them. */
export const Tab = (_props: TabProps) => null;

const validator = new ModifiersValidator({
  'm-gray-tabs': true,
  'm-no-padding': true,
  'm-full-area': true,
});

interface TabsSetProps {
  /** `Tab` elements, at least one. */
  children?: ReactNode;
  /** The id of the tab to select. Each change of this prop selects the tab again. */
  selectedTab?: string;
  onChange?: (id: string) => void;
  canTabChange?: boolean;
  /** The modifiers for the look of the tabs: "m-gray-tabs", "m-no-padding", "m-full-area". */
  modifiers?: ModifiersValue;
  /** Content between the tabs and the panel. */
  navigation?: ReactNode;
  tabsContentRef?: Ref<HTMLDivElement>;
}

/** A row of tabs with the panel of the selected one below. */
export function TabsSet({
  children,
  selectedTab,
  onChange,
  canTabChange = true,
  modifiers,
  navigation,
  tabsContentRef,
}: TabsSetProps) {
  const ownId = useId();
  const tabs = listChildren(children)
    .filter((child) => isValidElement<TabProps>(child))
    .map(({ props }) => props);
  const find = (wanted?: string) => tabs.find(({ id }) => id === wanted) ?? tabs[0];
  // Stores the selected tab's id, so that a tab that is added later isn't selected instead.
  const [choice, setChoice] = useState({ wanted: selectedTab, id: find(selectedTab)?.id });
  if (choice.wanted !== selectedTab) {
    setChoice({ wanted: selectedTab, id: find(selectedTab)?.id });
  }
  const selected = find(choice.id);
  const select = (id?: string) => {
    if (id === undefined || id === choice.id || !canTabChange) return;
    setChoice({ ...choice, id });
    onChange?.(id);
  };

  const strip = useRef<HTMLUListElement>(null);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a newly selected tab may be scrolled out of view.
  useLayoutEffect(() => reveal(strip.current), [selected?.id]);
  return (
    <div
      className={classNames(
        useVisualRefreshModifier(),
        validator.getModifiers(modifiers),
        'c-tabs-set',
        useBackgroundModifiers(),
      )}
    >
      <ul
        ref={strip}
        className="c-tabs-set__tabs"
        // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: the list contains tabs.
        role="tablist"
        onKeyDown={(event) => {
          const position = rovingFocusKeyDown({ event, ref: { current: event.currentTarget } });
          if (position !== undefined) select(tabs[position]?.id);
        }}
      >
        {tabs.map(({ id, label, indicator, trackingId }) => {
          const isSelected = id === selected?.id;
          return (
            <li
              key={id}
              role="none"
              className={classNames('c-tabs-set__tab', isSelected && 'm-selected')}
            >
              <button
                type="button"
                id={`${ownId}${id}`}
                className="c-tabs-set__tab-button"
                role="tab"
                aria-selected={isSelected}
                aria-controls={isSelected ? `${ownId}panel` : undefined}
                tabIndex={isSelected ? 0 : -1}
                data-tracking-id={trackingId}
                onClick={() => select(id)}
              >
                {indicator === 'error' && (
                  <Icon
                    icon="icon-error-message-filled"
                    className="c-tabs-set__tab-error-icon"
                    attrs={{
                      role: 'img',
                      'aria-hidden': false,
                      'aria-label': localize('core.error'),
                    }}
                  />
                )}
                <span className="c-tabs-set__tab-button-text">{label}</span>
              </button>
            </li>
          );
        })}
      </ul>
      {navigation && <div className="c-tabs-set__navigation">{navigation}</div>}
      {Boolean(selected?.inlineMessages?.length) && (
        <div className="c-tabs-set__bar">
          <InlineMessages>
            <InlineMessages.Messages messages={selected?.inlineMessages} />
          </InlineMessages>
        </div>
      )}
      <div
        key={selected?.id}
        ref={tabsContentRef}
        id={`${ownId}panel`}
        className="c-tabs-set__content"
        role="tabpanel"
        aria-labelledby={`${ownId}${selected?.id}`}
      >
        {selected?.children}
      </div>
    </div>
  );
}

/** How much of the next tab shows, in px, so that it can be clicked. */
const PEEK = 40;

/** Scrolls the selected tab into view without scrolling the page. */
function reveal(strip: HTMLElement | null) {
  const tab = strip?.querySelector('.m-selected')?.getBoundingClientRect();
  if (!strip || !tab) return;
  const { left, right } = strip.getBoundingClientRect();
  strip.scrollLeft += Math.max(tab.right + PEEK - right, 0) || Math.min(tab.left - PEEK - left, 0);
}

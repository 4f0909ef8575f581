import { isValidElement, memo, type ReactElement, type ReactNode, useState } from 'react';
import { createPortal } from 'react-dom';
import { classNames } from '../../../core/dom/domUtils';
import type { BackFallback } from '../../../core/navigators/BackButtonService';
import { listChildren } from '../../../core/react/listChildren';
import { isSlot } from '../../../core/react/slots';
import { hasNewLook } from '../../../core/user/companyLook';
import { isDarkColor } from '../../../runtime/theme/colorUtils';
import { CollapsibleButtonsGroup } from '../../buttonRows/CollapsibleButtonsGroup';
import { BackButton } from '../../buttons/BackButton';
import { withThemeOverride } from '../../theming/ThemeOverride';
import { listClosePairs, markSeparators } from './markSeparators';
import {
  MiniSubHeaderActionsSlot,
  MiniSubHeaderCustomItems,
  MiniSubHeaderItem,
} from './miniSubHeaderSlots';
import './MiniSubHeaderLayout.css';

export interface MiniSubHeaderLayoutProps {
  /** The elements in the bar at the top of a scrolled page, each as it is or in an `Item`. */
  children?: ReactNode;
  objectScrollerCarousel?: ReactNode;
  customContent?: ReactNode;
  /** The last items of the bar on a page without actions, in a `CustomItems` element. */
  customContentExtraItems?: ReactNode;
  /** The page's actions, in an `Actions` element, for the bar at the top of a scrolled page. */
  actions?: ReactNode;
  backButtonFallback?: BackFallback;
  /** Whether the bar begins with a back button, as long as there is a page to go back to. */
  isDisplayBackButton?: boolean;
  isShowLeftSeparator?: boolean;
  /** The class of all items of the bar except the page's actions. */
  className?: string;
}

interface Entry {
  key: string;
  className?: string;
  content: ReactNode;
}

/** The bar that stays at the top of the window once the page's own header has scrolled out of view. */
function MiniSubHeaderView({
  className,
  isShowLeftSeparator = true,
  ...props
}: MiniSubHeaderLayoutProps) {
  const [place] = useState(() => document.getElementById('_mini-sub-header'));
  const [closePairs] = useState(listClosePairs);
  if (!place) return null;
  const entries = markSeparators(listEntries(props), closePairs, isShowLeftSeparator);
  return createPortal(
    <div className="c-mini-sub-header">
      {entries.map(({ key, className: entryClass, hasSeparator, content }) => (
        <div
          key={key}
          className={classNames(
            'c-mini-sub-header__item',
            entryClass,
            hasSeparator && 'm-left-separator',
          )}
        >
          <div
            className={classNames('c-mini-sub-header__item-wrap', key !== ACTIONS_KEY && className)}
          >
            {content}
          </div>
        </div>
      ))}
    </div>,
    place,
  );
}

const ACTIONS_KEY = 'actions';
const NO_SHRINK = 'm-shrink-0';

function listEntries({
  children,
  objectScrollerCarousel,
  customContent,
  customContentExtraItems,
  actions,
  backButtonFallback,
  isDisplayBackButton = true,
}: MiniSubHeaderLayoutProps): Entry[] {
  const actionBar = isSlot(actions, MiniSubHeaderActionsSlot) && toActionBar(actions.props);
  const entries: Entry[] = [
    {
      key: 'backButton',
      className: NO_SHRINK,
      content: isDisplayBackButton && (
        <BackButton
          isHideLabel
          isShowDisabled={false}
          buttonClasses="m-left-offset"
          fallback={backButtonFallback}
        />
      ),
    },
    { key: 'objectScroller', className: NO_SHRINK, content: objectScrollerCarousel },
    { key: 'customContent', content: customContent },
    ...listItems(children, 'children'),
    {
      key: ACTIONS_KEY,
      className: 'm-grow-1 m-extra-left-indent-40 m-button-min-width',
      content: actionBar,
    },
    ...(actionBar ? [] : listExtraItems(customContentExtraItems)),
  ];
  return entries.filter(({ content }) => Boolean(content));
}

function listItems(children: ReactNode, kind: string): Entry[] {
  return listChildren(children)
    .map((child) =>
      isSlot(child, MiniSubHeaderItem) ? child.props : { children: child, layoutMode: undefined },
    )
    .filter(({ children: content }) => Boolean(content))
    .map(({ children: content, layoutMode }, index) => ({
      key: `${isValidElement(content) ? content.key : ''}__${kind}_${index}`,
      className: layoutMode === 'noShrink' ? NO_SHRINK : undefined,
      content,
    }));
}

/** In the bar at the top of a scrolled page, the first extra item takes the remaining width. */
function listExtraItems(extraItems: ReactNode) {
  if (!isSlot(extraItems, MiniSubHeaderCustomItems)) return [];
  return listItems(extraItems.props.children, 'extra').map((entry, index) => ({
    ...entry,
    className: classNames(index === 0 && 'm-grow-1', entry.className),
  }));
}

type ActionsProps = (ReactElement & {
  props: Parameters<typeof MiniSubHeaderActionsSlot>[0];
})['props'];

function toActionBar({ buttons, icons, collapsedChildren }: ActionsProps) {
  const lists = {
    buttons: listChildren(buttons),
    icons: listChildren(icons),
    collapsedChildren: listChildren(collapsedChildren),
  };
  return (
    Object.values(lists).some(({ length }) => length > 0) && <MiniSubHeaderActions {...lists} />
  );
}

type ActionLists = Record<'buttons' | 'icons' | 'collapsedChildren', ReactNode[]>;

const MiniSubHeaderActions = ({ buttons, icons, collapsedChildren }: ActionLists) => (
  <CollapsibleButtonsGroup
    alignment={CollapsibleButtonsGroup.ALIGNMENT.RIGHT}
    collapsedChildren={collapsedChildren}
  >
    {icons.length > 0 && (
      <CollapsibleButtonsGroup.GroupIcons>{icons}</CollapsibleButtonsGroup.GroupIcons>
    )}
    {buttons}
  </CollapsibleButtonsGroup>
);

const withSurface = withThemeOverride(({ main }) => ({
  isDarkBackground: !hasNewLook() && isDarkColor(main?.tertiary1),
}));

export const MiniSubHeaderLayout = Object.assign(memo(withSurface(MiniSubHeaderView)), {
  CustomItems: MiniSubHeaderCustomItems,
  Item: MiniSubHeaderItem,
  Actions: MiniSubHeaderActionsSlot,
});

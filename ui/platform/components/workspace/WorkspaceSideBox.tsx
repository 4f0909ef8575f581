/*
 * Renders one side column in two forms at once: a list of sections and a bar with an icon for each
 * section. It keeps no state of its own: clicks go to the callbacks, and the owner answers with
 * new props. The id of the section opened from an icon becomes an index, which marks the section
 * and its icon as open, tells where to line the section up, and finds the icon that gets the focus
 * back. A themed style is wrapped around the whole.
 */
import { localize } from '@tovu/i18n';
import { type Ref, useRef } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { findFocusableItems } from '../../core/dom/focusableItems';
import { IconButton } from '../buttons/IconButton';
import { ThemeOverride } from '../theming/ThemeOverride';
import { withThemedStyles } from '../theming/withThemedStyles';
import { useItemPlace } from './useItemPlace';
import { WorkspaceAcListItem } from './WorkspaceAcListItem';
import {
  WORKSPACE_MODE,
  type WorkspaceAcItem,
  type WorkspaceItemId,
  type WorkspaceMode,
} from './workspaceItems';
import './WorkspaceSideBox.css';
import './texts';

/** Aligns the toggle button's icon with the edge of the column that faces the page's content. */
const WORKSPACE_TOGGLE_OFFSETS = { left: 'm-right-offset', right: 'm-left-offset' } as const;

/**
 * Two kinds of open state are kept apart here: `isExpanded` of each item, and
 * `expandedControlsItemId` for the one section opened from an icon.
 */
interface WorkspaceSideBoxProps {
  mode: WorkspaceMode;
  items: readonly WorkspaceAcItem[];
  /** Whether the items stand in a column. Otherwise there are icons, each of which opens its item. */
  isExpanded: boolean;
  onToggle: () => void;
  /**
   * `isExpanded` is the state that the item should get, not the one it has.
   */
  onToggleItem: (change: { item: WorkspaceAcItem; isExpanded: boolean }) => void;
  /** The id of the section that is open beside its icon, while the side column is collapsed. */
  expandedControlsItemId?: WorkspaceItemId;
  /**
   * Gets `undefined` to close the open section. Another id replaces it.
   */
  onSetExpandedControlsItemId: (id?: WorkspaceItemId) => void;
  workspaceId?: string;
  wrapperRef?: Ref<HTMLDivElement>;
  /**
   * Goes to the inner element, whereas `wrapperRef` gets the outer one.
   */
  className?: string;
}

/** A column of collapsible items beside a page, or a bar of icons while the column is collapsed. */
function WorkspaceSideBoxView({
  mode,
  items,
  isExpanded,
  onToggle,
  onToggleItem,
  expandedControlsItemId,
  onSetExpandedControlsItemId,
  workspaceId,
  wrapperRef,
  className,
}: WorkspaceSideBoxProps) {
  // The spacers must stay the first and last children, because `useItemPlace` sets the height of
  // whatever stands there.
  const list = useRef<HTMLUListElement>(null);
  // May hold nothing but one child per item, in the order of `items`, since `openIndex` is used to
  // look up its children. A spacer here would shift every icon by one.
  const controls = useRef<HTMLUListElement>(null);
  // Is -1 if nothing is open or the open section is on the other side. With items 3 and 4 and the
  // open id 4 it is 1; a column with items 1 and 2 gets -1, which matches no item and no icon.
  const openIndex = items.findIndex(({ id }) => id === expandedControlsItemId);
  useItemPlace({ list, controls, openIndex });

  // A function, as the ref is still empty during the first rendering and the open icon changes
  // later.
  const getOpenControl = () => controls.current?.children[openIndex];
  const close = () => onSetExpandedControlsItemId(undefined);
  // Contains the mode so that the left and right lists have different ids.
  const listId = `${mode}AcListPanelWorkspace`;
  return (
    <div ref={wrapperRef} className={`l-workspace__side-box m-${mode}`}>
      <div className={classNames('l-workspace__accordion', isExpanded && 'm-expanded', className)}>
        {/* The side column's toggle button lies on the light column or, if collapsed, on the page's
            background. */}
        <ThemeOverride newTheme={isExpanded ? LIGHT : SAME}>
          <ToggleButton
            mode={mode}
            isExpanded={isExpanded}
            onToggle={onToggle}
            workspaceId={workspaceId}
            listId={listId}
          />
        </ThemeOverride>
        <ThemeOverride newTheme={LIGHT}>
          <ul
            ref={list}
            data-aclist=""
            id={listId}
            className="l-workspace__ac-list"
            role={isExpanded ? undefined : 'presentation'}
          >
            <li className="l-workspace__ac-item m-spacer" aria-hidden="true" />
            {items.map((item, index) => (
              <WorkspaceAcListItem
                key={item.id}
                {...item}
                mode={mode}
                isFirstItem={index === 0}
                isSideBoxExpanded={isExpanded}
                isExpandedControls={index === openIndex}
                getControl={getOpenControl}
                onToggle={() => onToggleItem({ item, isExpanded: !item.isExpanded })}
                onClose={close}
                onReturnFocus={() => findFocusableItems(getOpenControl())[0]?.focus()}
              />
            ))}
            <li className="l-workspace__ac-item m-spacer" aria-hidden="true" />
          </ul>
          <ul ref={controls} className="l-workspace__ac-list-controls">
            {items.map(({ id, icon, title }, index) => {
              // A click on the open icon closes its section, and a click on another icon opens
              // that one instead.
              const isOpen = index === openIndex;
              return (
                <li key={id} className={isOpen ? 'm-ac-control-item-open' : undefined}>
                  <IconButton
                    iconName={icon}
                    title={title}
                    ariaLabel={title}
                    aria-expanded={isOpen}
                    trackingId={`workspace-ac-list-control-item-id-${icon}`}
                    onClick={() => onSetExpandedControlsItemId(isOpen ? undefined : id)}
                  />
                </li>
              );
            })}
          </ul>
        </ThemeOverride>
      </div>
    </div>
  );
}

/**
 * Created once, outside the component, so that each rendering passes the same objects.
 */
const SAME = {};
const LIGHT = { isDarkBackground: false };

interface ToggleButtonProps
  extends Pick<WorkspaceSideBoxProps, 'mode' | 'isExpanded' | 'onToggle' | 'workspaceId'> {
  /**
   * Must equal the id of the list of sections, because `aria-controls` refers to it.
   */
  listId: string;
}

/**
 * The label names only the panel, as `aria-expanded` already tells its state. The title names the
 * action: an expanded left column gives "Collapse left panel". One icon per side serves both
 * states, flipped while the column is collapsed.
 */
function ToggleButton({ mode, isExpanded, onToggle, workspaceId, listId }: ToggleButtonProps) {
  const isLeft = mode === WORKSPACE_MODE.LEFT;
  const panel = isLeft ? localize('core.leftPanel') : localize('core.rightPanel');
  return (
    <IconButton
      iconName={{
        iconName: isLeft ? 'icon-collapse-left' : 'icon-collapse-right',
        modifiers: { 'm-flip-x': !isExpanded },
      }}
      modifiers={isExpanded ? WORKSPACE_TOGGLE_OFFSETS[mode] : undefined}
      buttonClasses="l-workspace__toggle"
      ariaLabel={panel}
      aria-expanded={isExpanded}
      ariaControls={listId}
      title={localize(isExpanded ? 'core.collapsePanel' : 'core.expandPanel', { panel })}
      trackingId={`${workspaceId}-${mode}`}
      onClick={onToggle}
    />
  );
}

/**
 * Tints the sections' heads and bodies if the theme has a secondary color. Otherwise it adds no
 * rule, and the stylesheet's own background applies.
 */
const withWorkspaceSideBoxTheme = withThemedStyles(({ theme: { main } }) => {
  if (!main?.secondaryColor) return '';
  return `:is(.l-workspace__ac-head-bar, .l-workspace__ac-element-body) {
    background: ${main.secondary3op} !important;
  }`;
});

export const WorkspaceSideBox = withWorkspaceSideBoxTheme(WorkspaceSideBoxView);

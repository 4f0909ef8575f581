import { localize } from '@tovu/i18n';
import { type KeyboardEvent, type ReactNode, useEffect } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { findFocusableItems } from '../../core/dom/focusableItems';
import { JumpToEvents } from '../../core/events/JumpToEvents';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useOutSideClick } from '../../core/react/hooks/outsideClickHooks';
import { CloseIconButton } from '../buttons/CloseIconButton';
import { ExpandButton } from '../buttons/ExpandButton';
import { openLayer } from '../popups/stack/layers';
import { WORKSPACE_MODE, type WorkspaceAcItem, type WorkspaceMode } from './workspaceItems';
import './texts';

/** How long a section that opens beside its icon moves, in ms. Then its first control gets the focus. */
const WORKSPACE_FOCUS_DELAY = 300;

interface WorkspaceAcListItemProps extends WorkspaceAcItem {
  mode: WorkspaceMode;
  isFirstItem: boolean;
  isSideBoxExpanded: boolean;
  /** Whether the section is open beside its icon, as a dialog. */
  isExpandedControls: boolean;
  /** Returns the icon that opened the section. A click on the icon doesn't count as outside the section. */
  getControl: () => Element | undefined;
  onToggle: () => void;
  onClose: () => void;
  onReturnFocus: () => void;
}

/** A collapsible section of the side column, or a dialog beside its icon. */
export function WorkspaceAcListItem({
  id,
  title,
  icon,
  content,
  stickyElem,
  isExpanded,
  canCollapse,
  mode,
  isFirstItem,
  isSideBoxExpanded,
  isExpandedControls,
  getControl,
  onToggle,
  onClose,
  onReturnFocus,
}: WorkspaceAcListItemProps) {
  const isAlwaysOpen = !canCollapse || (isFirstItem && mode === WORKSPACE_MODE.RIGHT);
  const isDialogOpen = !isSideBoxExpanded && isExpandedControls;
  const close = useEvent(() => {
    onReturnFocus();
    onClose();
  });
  const ref = useDialog({ isOpen: isDialogOpen, mode, getControl, onClose, onEscape: close });
  const titleId = `workspace-item-title_${id}`;
  const dialogProps = {
    role: 'dialog',
    'aria-modal': true,
    'aria-labelledby': titleId,
    onKeyDown: keepTabInside,
  };
  return (
    <li
      ref={ref}
      tabIndex={-1}
      className={classNames('l-workspace__ac-item', {
        'm-expanded': isExpanded || isAlwaysOpen,
        'm-ac-control-item-open': isDialogOpen,
      })}
      {...(!isSideBoxExpanded && dialogProps)}
    >
      <div className="l-workspace__ac-element">
        {!isSideBoxExpanded && (
          <CloseIconButton ariaLabel={localize('core.close')} onClick={close} />
        )}
        <div className="l-workspace__ac-head-bar">
          {isSideBoxExpanded && !isAlwaysOpen && (
            <ExpandButton
              modifiers="m-extra-small-icon m-left-offset"
              ariaLabelledby={titleId}
              isExpanded={isExpanded}
              onToggle={onToggle}
            />
          )}
          <h2 className="l-workspace__ac-item-title" id={titleId}>
            {!isSideBoxExpanded && <i className={`c-icon ${icon}`} aria-hidden="true" />}
            {title}
          </h2>
        </div>
        <div className="l-workspace__ac-element-body">
          {stickyElem && <Box name="sticky">{stickyElem}</Box>}
          <Box name="box">{content}</Box>
        </div>
      </div>
    </li>
  );
}

const Box = ({ name, children }: { name: string; children: ReactNode }) => (
  <div className={`l-workspace__ac-item-${name}`}>{children}</div>
);

interface DialogOptions extends Pick<WorkspaceAcListItemProps, 'mode' | 'getControl' | 'onClose'> {
  isOpen: boolean;
  onEscape: () => void;
}

/** Handles the focus, keys and clicks outside of an open dialog. Returns the ref for its element. */
function useDialog({ isOpen, mode, getControl, onClose, onEscape }: DialogOptions) {
  const handleOutsidePress = ({ target }: MouseEvent) => {
    if (!getControl()?.contains(target as Node)) onClose();
  };
  const { ref } = useOutSideClick<HTMLLIElement>(isOpen && handleOutsidePress);

  const closeForJump = useEvent(onClose);
  useEffect(() => {
    if (!isOpen) return undefined;
    const item = ref.current;
    const timer = setTimeout(() => {
      // Focuses the item's first control, unless the user is already typing in the item.
      if (!item?.contains(document.activeElement)) findFocusableItems(item)[0]?.focus();
    }, WORKSPACE_FOCUS_DELAY);
    const endLayer = openLayer({ element: item, onEscape });
    if (mode === WORKSPACE_MODE.LEFT) {
      JumpToEvents.subscribe('COLLAPSE_JUMP_TO_PANEL', closeForJump);
    }
    return () => {
      clearTimeout(timer);
      endLayer();
      JumpToEvents.unsubscribe('COLLAPSE_JUMP_TO_PANEL', closeForJump);
    };
  }, [isOpen, mode, ref, onEscape, closeForJump]);
  return ref;
}

/** Keeps the focus in the dialog: Tab moves from the last element to the first one. */
function keepTabInside(event: KeyboardEvent<HTMLElement>) {
  if (event.key !== 'Tab') return;
  const items = findFocusableItems(event.currentTarget);
  const [edge, next] = event.shiftKey ? [items[0], items.at(-1)] : [items.at(-1), items[0]];
  if (edge !== document.activeElement) return;
  event.preventDefault();
  next?.focus();
}

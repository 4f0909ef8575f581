import { type ReactElement, type ReactNode, useEffect, useRef, useState } from 'react';
import { classNames } from '../../core/dom/domUtils';
import { focusFirstFocusableItemInContainer } from '../../core/dom/focusableItems';
import { JumpToEvents } from '../../core/events/JumpToEvents';
import { useVisualRefreshModifier } from '../../core/react/hooks/modifierHooks';
import { useWindowResize } from '../../core/react/hooks/windowResizeHooks';
import { listChildren } from '../../core/react/listChildren';
import { findSlot, isSlot } from '../../core/react/slots';
import { isDesktopScrollTurnedOn } from '../../core/scrolling/desktopScrollUtils';
import { stickyElements } from '../../core/scrolling/stickyElements';
import { WlMainWidget } from './WlMainWidget';
import { WorkspaceSideBox } from './WorkspaceSideBox';
import { WORKSPACE_MODE, type WorkspaceItemId, type WorkspaceMode } from './workspaceItems';
import { LeftPanel, RightPanel, type SidePanelProps } from './workspaceSlots';
import './WorkspaceLayout.css';

/** The width of the window in px from which there is space for the side columns. */
const WORKSPACE_WIDE_MIN_WIDTH = 1200;
/** How long the page takes to reach its final height, in ms. Then the side columns become sticky. */
const WORKSPACE_STICKY_DELAY = 1000;
const LAYOUT_MODE = { COMPACT_VIEW: 'compactView' } as const;

/** Renders nothing itself: the layout renders the children. */
const MainPanel = Object.assign((_: { children?: ReactNode }): ReactNode => null, {
  displayName: 'MainPanel',
  MainWidget: WlMainWidget,
});

interface WorkspaceLayoutProps {
  /** The elements `Left`, `Main` and `Right`: the page's content between two side columns. */
  children?: ReactNode;
  layoutMode?: (typeof LAYOUT_MODE)[keyof typeof LAYOUT_MODE];
  /** Identifies the workspace in tracking ids. */
  workspaceId?: string;
}

/** A page with a column of tools on either side. Each column can collapse into icons. */
export function WorkspaceLayout({ children, layoutMode, workspaceId }: WorkspaceLayoutProps) {
  const isWide = useWindowResize({
    onCalculateDerivedValue: (width) => width >= WORKSPACE_WIDE_MIN_WIDTH,
  });
  const [isDesktopScrolling] = useState(isDesktopScrollTurnedOn);
  const oldLook = useVisualRefreshModifier();
  const [openItemId, setOpenItemId] = useState<WorkspaceItemId>();
  const left = findSlot(children, LeftPanel);
  const main = findSlot(children, MainPanel);
  const right = findSlot(children, RightPanel);
  if (!left || !main || !right) {
    throw new Error('WorkspaceLayout needs a Left, a Main and a Right child.');
  }

  const side = { isWide, openItemId, onOpenItem: setOpenItemId, workspaceId };
  return (
    <div
      className={classNames(
        'l-workspace',
        {
          'm-absolute-pos': !isDesktopScrolling,
          'm-open-left-panel': isWide && left.props.isExpanded,
          'm-open-right-panel': isWide && right.props.isExpanded,
          'm-compact-view': layoutMode === LAYOUT_MODE.COMPACT_VIEW,
        },
        oldLook,
      )}
    >
      <Side {...side} panel={left} mode={WORKSPACE_MODE.LEFT} />
      <div className="l-workspace__main-box">
        <div className="l-workspace__main-content">{main.props.children}</div>
      </div>
      <Side {...side} panel={right} mode={WORKSPACE_MODE.RIGHT} />
    </div>
  );
}
WorkspaceLayout.displayName = 'WorkspaceLayout';
WorkspaceLayout.Left = LeftPanel;
WorkspaceLayout.Main = MainPanel;
WorkspaceLayout.Right = RightPanel;
WorkspaceLayout.LAYOUT_MODE = LAYOUT_MODE;

interface SideProps {
  panel: ReactElement<SidePanelProps>;
  mode: WorkspaceMode;
  isWide: boolean;
  /** The section that an icon of a collapsed side column has opened. At most one is open, left or right. */
  openItemId?: WorkspaceItemId;
  onOpenItem: (id?: WorkspaceItemId) => void;
  workspaceId?: string;
}

function Side({ panel, mode, isWide, openItemId, onOpenItem, workspaceId }: SideProps) {
  const { children, isExpanded = false, onToggle } = panel.props;
  const SubSection = (mode === WORKSPACE_MODE.LEFT ? LeftPanel : RightPanel).SubSection;
  const sections = listChildren(children).filter((child) => isSlot(child, SubSection));
  const column = useColumn(mode, sections.length > 0);
  const isBoxExpanded = isExpanded && isWide;
  const isOpenHere = sections.some(({ props }) => props.id === openItemId);
  useEffect(() => {
    // In a collapsed side column, icons open its sections. Closes such a section when the column expands, or
    // it would be open again when the column collapses.
    if (isBoxExpanded && isOpenHere) onOpenItem(undefined);
  }, [isBoxExpanded, isOpenHere, onOpenItem]);
  if (!sections.length) return null;

  return (
    <WorkspaceSideBox
      mode={mode}
      workspaceId={workspaceId}
      wrapperRef={column}
      isExpanded={isBoxExpanded}
      items={sections.map(
        ({ props: { children: content, isExpanded: isOpen = false, ...item } }) => ({
          ...item,
          content,
          isExpanded: isOpen,
          canCollapse: sections.length > 1,
        }),
      )}
      expandedControlsItemId={openItemId}
      onSetExpandedControlsItemId={(id) => {
        if (isBoxExpanded) onToggle?.();
        onOpenItem(id);
      }}
      onToggle={() => {
        onOpenItem(undefined);
        onToggle?.();
      }}
      onToggleItem={(change) => {
        const section = sections.find(({ props }) => props.id === change.item.id);
        section?.props.onToggle?.(change);
      }}
    />
  );
}

/** Returns the ref for a side column, which stays visible while the page scrolls. */
function useColumn(mode: WorkspaceMode, isShown: boolean) {
  const column = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (!isShown) return undefined;
    let release: (() => void) | undefined;
    const timer = setTimeout(() => {
      const element = column.current;
      if (element) release = stickyElements.makeSticky({ element, isAdjustHeight: true });
    }, WORKSPACE_STICKY_DELAY);
    return () => {
      clearTimeout(timer);
      release?.();
    };
  }, [isShown]);

  useEffect(() => {
    if (mode !== WORKSPACE_MODE.LEFT) return undefined;
    const focus = () => focusFirstFocusableItemInContainer(column.current);
    JumpToEvents.subscribe('SKIP_TO_JUMP_TO_EXTERNAL_LINK_FOCUS', focus);
    return () => void JumpToEvents.unsubscribe('SKIP_TO_JUMP_TO_EXTERNAL_LINK_FOCUS', focus);
  }, [mode]);
  return column;
}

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

/** From this width of the window on, in px, there is room for the columns. */
const WORKSPACE_WIDE_MIN_WIDTH = 1200;
/** In ms: by then the page has its height. */
const WORKSPACE_STICKY_DELAY = 1000;
const LAYOUT_MODE = { COMPACT_VIEW: 'compactView' } as const;

/** Draws nothing: the layout places what is in it. */
const MainPanel = Object.assign((_: { children?: ReactNode }): ReactNode => null, {
  displayName: 'MainPanel',
  MainWidget: WlMainWidget,
});

interface WorkspaceLayoutProps {
  /** A `Left`, a `Main` and a `Right`. */
  children?: ReactNode;
  layoutMode?: (typeof LAYOUT_MODE)[keyof typeof LAYOUT_MODE];
  /** Names the workspace where its use is counted. */
  workspaceId?: string;
}

/** A page with tools on either side, which fold into icons. */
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
  /** Open beside its icon; one at most on both sides. */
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
    // It stands in the column now. A window that narrows again doesn't open it over the page.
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

/** The reference for a column, which stays in sight while the page scrolls. */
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

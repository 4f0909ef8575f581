import { markColumns } from './markColumns';

const DRAGGING = 'm-report-column-dragging';
const REFUSED = 'm-report-column-no-drop';

interface DropPlace {
  /** The column beside which the dragged columns would land, and on which side of it. */
  target?: { name: string; side: 'left' | 'right' };
  isRefused: boolean;
}

/** Shows in the page where dragged columns would land, without rendering the table again. */
export function showDrag(table: HTMLElement | null) {
  const { classList } = document.body;
  classList.add(DRAGGING);
  const releaseRows = table ? holdScrollTop(table) : undefined;
  let shown: string | undefined;
  let unmark: (() => void) | undefined;
  const mark = (target: DropPlace['target']) => {
    const place = target && `${target.side} ${target.name}`;
    if (place === shown) return;
    shown = place;
    unmark?.();
    unmark =
      target &&
      markColumns(
        table,
        [target.name],
        ['m-drop-indicator-active', `m-drop-indicator-${target.side}`],
      );
  };
  return {
    update({ target, isRefused }: DropPlace) {
      mark(target);
      classList.toggle(REFUSED, isRefused);
    },
    end() {
      mark(undefined);
      releaseRows?.();
      classList.remove(DRAGGING, REFUSED);
    },
  };
}

/** Keeps the table from scrolling up or down while the user drags a column sideways. */
function holdScrollTop(table: HTMLElement) {
  const { scrollTop } = table;
  let frame = 0;
  const hold = () => {
    cancelAnimationFrame(frame);
    frame = requestAnimationFrame(() => {
      if (table.scrollTop !== scrollTop) table.scrollTop = scrollTop;
    });
  };
  table.addEventListener('scroll', hold, { passive: true });
  return () => {
    table.removeEventListener('scroll', hold);
    cancelAnimationFrame(frame);
  };
}

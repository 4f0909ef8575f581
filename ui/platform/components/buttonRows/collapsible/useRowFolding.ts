import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import { useFittedRow } from '../../../core/react/hooks/useFittedRow';
import { computeVisibilityMap } from './computeVisibilityMap';
import { getOuterWidth, measureButtonWidths } from './measureButtonWidths';
import type { CollapsibleDescriptor } from './normalizeCollapsibleChildren';

interface FoldingOptions {
  /** The room for the row, in px, when the owner knows it. */
  width?: number;
  isHideFromRight?: boolean;
  hasCollapsedChildren: boolean;
}

/** Decides which items leave the row. */
export function useRowFolding(items: readonly CollapsibleDescriptor[], options: FoldingOptions) {
  const isMobile = useIsMobileBreakpoint();
  const keys = items.map(({ key }) => key);
  const { row, layout, handleResize } = useFittedRow({
    contents: JSON.stringify(keys.toSorted()),
    measure: (element) => measureRow(element, keys),
    arrange: (measures, width) =>
      computeVisibilityMap(items, { ...measures, width }, { ...options, isMobile }),
    toText: ({ isAllVisible, visibilityMap }) => String([isAllVisible, ...visibilityMap]),
    width: options.width,
  });
  return { row, folded: layout, handleResize };
}

/** The row holds all items now, a separator and the popover's button. */
function measureRow({ children }: Element, keys: readonly string[]) {
  const elements = [...children];
  return {
    widths: measureButtonWidths(
      new Map(keys.flatMap((key, index) => (elements[index] ? [[key, elements[index]]] : []))),
    ),
    separatorWidth: getOuterWidth(elements.at(-2)),
    popoverWidth: getOuterWidth(elements.at(-1)),
  };
}

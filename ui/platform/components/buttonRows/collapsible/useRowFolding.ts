import { useIsMobileBreakpoint } from '../../../core/react/hooks/modifierHooks';
import { useFittedRow } from '../../../core/react/hooks/useFittedRow';
import { computeVisibilityMap } from './computeVisibilityMap';
import { getOuterWidth, measureButtonWidths } from './measureButtonWidths';
import type { CollapsibleDescriptor } from './normalizeCollapsibleChildren';

interface FoldingOptions {
  /** The width that is available for the row of buttons, in px. If omitted, it is measured. */
  width?: number;
  isHideFromRight?: boolean;
  hasCollapsedChildren: boolean;
}

/** Measures a row of buttons, and decides which of them move to the row's popover. */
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

/** Measures the row while it contains all items, followed by a separator and the popover's button. */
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

import { type ReactElement, type ReactNode, useMemo, useState } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { useWidthBreakpoints } from '../../core/react/hooks/windowResizeHooks';
import { listChildren } from '../../core/react/listChildren';
import { isSlot } from '../../core/react/slots';
import { AnchorLinksLayoutSection, type PlacedSectionProps } from './AnchorLinksLayoutSection';
import { CONTROLLED_EXPAND_COLLAPSE, type ControlledExpandCollapse } from './sectionConstants';
import { changeSectionSize, groupSectionsIntoRows, type SectionSize } from './sectionSizes';

export interface SectionsProps {
  /** `AnchorLinksLayout.Section` elements; everything else stands above them, as messages do. */
  children?: ReactNode;
  /** Whether the sections can be collapsed, and have no menu. */
  isAccordionView?: boolean;
  /** On wide windows, sections stand beside one another. */
  isMultiColumnLayout?: boolean;
  /** Shows the first section only, without its header. */
  isSingleSectionView?: boolean;
  controlledExpandCollapse?: ControlledExpandCollapse;
  /** Called when the user expands or collapses all sections. */
  onChangeIsAllWidgetExpanded?: (isExpanded: boolean) => void;
  /** Whether the sections' `size` props set their sizes. `onChangeSectionSize` has to change them. */
  isControlledSectionSize?: boolean;
  onChangeSectionSize?: (changes: { newSize: SectionSize; name?: string }[]) => void;
}

/** The number of columns for sections, by the width that the window has to exceed, in px. */
const WINDOWS = {
  639: { isPhone: false, columns: 1 },
  1679: { isPhone: false, columns: 2 },
  2559: { isPhone: false, columns: 3 },
};
const PHONE = { isPhone: true, columns: 1 };
const NATURAL_SIZE: SectionSize = { w: 1 };

/** The sections in rows. Their sizes, and whether they are expanded, are stored by position. */
export function useSections({
  children,
  isAccordionView = false,
  isMultiColumnLayout = false,
  isSingleSectionView = false,
  controlledExpandCollapse = CONTROLLED_EXPAND_COLLAPSE.NEVER,
  onChangeIsAllWidgetExpanded,
  isControlledSectionSize = false,
  onChangeSectionSize,
}: SectionsProps) {
  const [{ isPhone, columns } = PHONE] = useWidthBreakpoints(WINDOWS);
  const numOfColumns = isMultiColumnLayout ? columns : 1;
  const isCollapsible = isAccordionView || isSingleSectionView || isMultiColumnLayout || isPhone;

  const parts = useMemo(() => listChildren(children), [children]);
  const allElements = parts.filter(isSection);
  const elements = isSingleSectionView ? allElements.slice(0, 1) : allElements;

  const isExpandControlled =
    isAccordionView &&
    !isPhone &&
    controlledExpandCollapse === CONTROLLED_EXPAND_COLLAPSE.DESKTOP_MODE_ONLY;
  const [expanded, changeExpanded] = useValuesByIndex(
    isExpandControlled ? 0 : elements.length,
    (index) => index === 0,
  );
  const [sizes, changeSizes] = useValuesByIndex(
    isControlledSectionSize ? 0 : elements.length,
    () => NATURAL_SIZE,
  );
  const sections = elements.map((element, index) => ({
    element,
    index,
    isExpanded:
      !isCollapsible ||
      isSingleSectionView ||
      Boolean(isExpandControlled ? element.props.isExpanded : expanded[index]),
    size: isControlledSectionSize ? element.props.size : sizes[index],
  }));
  const rows = groupSectionsIntoRows(sections, numOfColumns);

  const toggle = useEvent((index: number, isExpanded: boolean) => {
    if (!isExpandControlled) {
      changeExpanded((value, place) => (place === index ? isExpanded : value));
      return;
    }
    const { onChangeIsExpanded, name } = elements[index]?.props ?? {};
    if (onChangeIsExpanded) onChangeIsExpanded(isExpanded, name);
    else console.error(MISSING_OWNER);
  });

  const toggleAll = useEvent((isExpanded: boolean) => {
    changeExpanded(() => isExpanded);
    onChangeIsAllWidgetExpanded?.(isExpanded);
  });

  const changeSize = useEvent((index: number, newSize: SectionSize) => {
    const row = rows.find((others) => others.some((section) => section.index === index)) ?? [];
    const changes = changeSectionSize({ row, index, newSize });
    if (!isControlledSectionSize) {
      const find = (place: number) => changes.find((change) => change.index === place);
      changeSizes((size, place) => find(place)?.newSize ?? size);
      return;
    }
    const getName = (place: number) => elements[place]?.props.name;
    onChangeSectionSize?.(
      changes.map((change) => ({ newSize: change.newSize, name: getName(change.index) })),
    );
  });

  return {
    messages: parts.filter((part) => !isSection(part)),
    /** Includes the sections that a single-section view leaves out. */
    allElements,
    sections,
    rows,
    numOfColumns,
    isPhone,
    isCollapsible,
    toggle,
    toggleAll,
    changeSize,
  };
}

const isSection = (part: ReactNode): part is ReactElement<PlacedSectionProps> =>
  isSlot(part, AnchorLinksLayoutSection);

const MISSING_OWNER =
  '[withAnchorLinksContainer] current value of controlledExpandCollapse property requires expanded state to be controlled, but section doesn\'t have "onChangeIsExpanded" callback defined.';

/** Stores a value for each position of a list. Removed positions lose their values. */
function useValuesByIndex<Value>(count: number, getFirst: (index: number) => Value) {
  const [stored, setValues] = useState<readonly Value[]>([]);
  let values = stored;
  if (stored.length !== count) {
    values = Array.from({ length: count }, (_, index) =>
      index < stored.length ? (stored[index] as Value) : getFirst(index),
    );
    setValues(values);
  }
  /** Replaces the value at each position with the result of `getNew`. */
  const change = (getNew: (value: Value, index: number) => Value) =>
    setValues((current) => current.map(getNew));
  return [values, change] as const;
}

const FOCUSABLE =
  'a[href], area[href], input, select, textarea, button, iframe, object, embed, *[tabindex], *[contenteditable]';

interface FocusableItemsOptions {
  includeNegativeTabIndex?: boolean;
  customIncludeSelectors?: string;
  /** A selector for elements to leave out. By default, hidden and disabled elements are left out. */
  customExcludeSelectors?: string;
}

/** The elements inside a container that can have the focus, in document order. */
export function findFocusableItems(
  container: ParentNode | null | undefined,
  {
    includeNegativeTabIndex = false,
    customIncludeSelectors = FOCUSABLE,
    customExcludeSelectors,
  }: FocusableItemsOptions = {},
): HTMLElement[] {
  if (customExcludeSelectors && includeNegativeTabIndex) {
    throw new Error(
      'You should provide either `customExcludeSelectors` or `includeNegativeTabIndex` parameter. They are not working simultaneously.',
    );
  }
  if (!container) return [];
  const items = [...container.querySelectorAll<HTMLElement>(customIncludeSelectors)];
  if (customExcludeSelectors) return items.filter((item) => !item.matches(customExcludeSelectors));
  const excluded = includeNegativeTabIndex ? ':disabled' : ':disabled, [tabindex="-1"]';
  return items.filter((item) => !item.matches(excluded) && isShown(item));
}

export function focusFirstFocusableItemInContainer(container?: ParentNode | null) {
  findFocusableItems(container)[0]?.focus();
}

/** Doesn't measure the element, since the browser would then lay out content that it skips outside the window. */
function isShown(element: HTMLElement) {
  return element.checkVisibility({ visibilityProperty: true });
}

const FOCUSABLE =
  'a[href], area[href], input, select, textarea, button, iframe, object, embed, *[tabindex], *[contenteditable]';

interface FocusableItemsOptions {
  includeNegativeTabIndex?: boolean;
  customIncludeSelectors?: string;
  /** Replaces all that is left out by default, hidden elements included. */
  customExcludeSelectors?: string;
}

/** What the focus can reach inside a container, in document order; nothing without one. */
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

/** Without looking at boxes, which would lay out all that the browser skips while it is out of sight. */
function isShown(element: HTMLElement) {
  return element.checkVisibility({ visibilityProperty: true });
}

import { type ReactNode, useContext, useEffect } from 'react';
import { classicHost } from '../../core/navigation/classicHost';
import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { CategoryListView, type CategoryListViewProps } from './CategoryListView';
import { PageLayoutTabsContext } from './PageLayoutTabsContext';
import { Category, CategoryGroup, type CategoryId, parseCategories } from './parseCategories';

/** The page on which the user edits the tabs of a record's page. */
interface EditTabsConfig {
  spaUrl?: string;
  /** The name of the classic page on which the tabs are edited. */
  impl?: string;
  params?: Record<string, unknown>;
  trackingId?: string;
}

interface CrudPageCategoriesProps
  extends Omit<
    CategoryListViewProps,
    'categories' | 'selectedId' | 'onSelectCategory' | 'onEdit' | 'editTabsBtnTrackingId'
  > {
  /** `Category` elements, which can be grouped by `CategoryGroup` elements. */
  children?: ReactNode;
  selectedCategoryId?: CategoryId;
  onCategoryChange?: (id: CategoryId) => void;
  onEditTabs?: () => void;
  editTabsButtonConfig?: EditTabsConfig;
}

/** The tabs of a record's page. Those that don't fit are in a popover at the end of the strip. */
export function CrudPageCategories({
  children,
  selectedCategoryId,
  onCategoryChange,
  editTabsButtonConfig,
  onEditTabs = getEditHandler(editTabsButtonConfig),
  ...props
}: CrudPageCategoriesProps) {
  const categories = parseCategories(children);
  const hasTabs = categories.length > 0;
  const onToggleTabs = useContext(PageLayoutTabsContext)?.onToggleTabs;
  useEffect(() => {
    onToggleTabs?.(hasTabs);
    return () => onToggleTabs?.(false);
  }, [hasTabs, onToggleTabs]);
  return (
    <CategoryListView
      {...props}
      categories={categories}
      // Compares ids as texts, since an id from the page's address is a text.
      selectedId={categories.find(({ id }) => String(id) === String(selectedCategoryId))?.id}
      onSelectCategory={onCategoryChange}
      onEdit={onEditTabs}
      editTabsBtnTrackingId={editTabsButtonConfig?.trackingId}
    />
  );
}
/** By this mark, the page layout recognizes tabs. It passes them the type of page, such as a dashboard. */
CrudPageCategories.isInPageFrame = true;
CrudPageCategories.Category = Category;
CrudPageCategories.CategoryGroup = CategoryGroup;

/** Returns `undefined` if the present site, classic or new, has no page for editing tabs. */
function getEditHandler({ spaUrl = '', impl = '', params }: EditTabsConfig = {}) {
  if (!(classicHost.isInClassicHost() ? impl : spaUrl)) return undefined;
  return () =>
    void new BlendedUrl({ spa: { baseUrl: spaUrl, params }, classic: { impl, params } }).route();
}

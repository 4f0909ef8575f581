import { type ReactNode, useContext, useEffect } from 'react';
import { classicHost } from '../../core/navigation/classicHost';
import { BlendedUrl } from '../../core/navigators/BlendedUrl';
import { CategoryListView, type CategoryListViewProps } from './CategoryListView';
import { PageLayoutTabsContext } from './PageLayoutTabsContext';
import { Category, CategoryGroup, type CategoryId, parseCategories } from './parseCategories';

/** The page on which the tabs are edited. */
interface EditTabsConfig {
  spaUrl?: string;
  /** The name of that page's classic version. */
  impl?: string;
  params?: Record<string, unknown>;
  trackingId?: string;
}

interface CrudPageCategoriesProps
  extends Omit<
    CategoryListViewProps,
    'categories' | 'selectedId' | 'onSelectCategory' | 'onEdit' | 'editTabsBtnTrackingId'
  > {
  /** `Category` elements, in `CategoryGroup`s or without. */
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
      // Addresses give ids as texts.
      selectedId={categories.find(({ id }) => String(id) === String(selectedCategoryId))?.id}
      onSelectCategory={onCategoryChange}
      onEdit={onEditTabs}
      editTabsBtnTrackingId={editTabsButtonConfig?.trackingId}
    />
  );
}
/** Lets the frame of a page tell it what kind of page that is. */
CrudPageCategories.isInPageFrame = true;
CrudPageCategories.Category = Category;
CrudPageCategories.CategoryGroup = CategoryGroup;

/** None where the page that edits them has no version for the site around. */
function getEditHandler({ spaUrl = '', impl = '', params }: EditTabsConfig = {}) {
  if (!(classicHost.isInClassicHost() ? impl : spaUrl)) return undefined;
  return () =>
    void new BlendedUrl({ spa: { baseUrl: spaUrl, params }, classic: { impl, params } }).route();
}

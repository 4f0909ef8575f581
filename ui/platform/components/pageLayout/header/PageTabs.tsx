import { onDemand } from '../../../core/react/onDemand';
import { loadPart } from '../../../runtime/loaders/loadPart';
import type { CrudPageCategories } from '../../tabs/CrudPageCategories';
import { Category, CategoryGroup } from '../../tabs/parseCategories';

const Room = () => <div className="l-page-layout-sub-header__tabs-room" />;

/** The tabs of a page, for parts built apart; pages that import them have them at once. */
export const PageTabs = Object.assign(
  onDemand<Parameters<typeof CrudPageCategories>[0]>(
    async () => (await loadPart(import('../../tabs/CrudPageCategories'))).CrudPageCategories,
    Room,
  ),
  { Category, CategoryGroup, isInPageFrame: true },
);

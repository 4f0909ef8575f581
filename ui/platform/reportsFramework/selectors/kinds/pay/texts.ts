/*
 * Hands `addTexts` the default wording for the keys used by the pay rows and editors. In texts
 * with `{0}`, the caller passes a count or, for an unknown carrier, its id.
 */
import { addTexts } from '../../../../core/i18n/addTexts';

export const texts = addTexts({
  core: {
    DELETED: 'deleted',
    description: 'Description',
    name: 'Name',
    planSourceOrgId: 'PlanSource organization ID',
  },
  employee: { rateTable: { payCategory: 'Pay category' } },
  reports: {
    allEventTypes: 'All event types',
    allPayCategories: 'All pay categories',
    browseAndSearchEventTypes: 'Choose event types',
    cycle: 'Cycle',
    eventFilter: 'Event type',
    nEventTypesSelected: 'Event types: {0}',
    nPayCategoriesSelected: 'Pay categories: {0}',
    searchEventTypes: 'Search for an event type',
    unknownCarrier: 'Unknown carrier, ID: {0}',
  },
});

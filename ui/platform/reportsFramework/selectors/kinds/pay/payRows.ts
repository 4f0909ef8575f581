import { readText } from '../../parameterValues';
import type { SelectorRows } from '../../SelectorRow';

const NO_CYCLE = '0';

export const payRows = {
  PayCategories: { editor: 'PayCategoriesSelector' },
  CompanyRate: { editor: 'RatesSelector' },
  CompensationCycle: {
    editor: 'CompensationCycle',
    counter: ({ Cycle }) => (readText(Cycle) === NO_CYCLE ? 0 : 1),
  },
  PaymentFileEventType: { editor: 'EventTypeSelector' },
  PlanSourceOrganizationId: {
    editor: 'PlanSourceOrganizationId',
    counter: ({ planSourceOrgId }) => (readText(planSourceOrgId) ? 1 : 0),
  },
  WorkersCompCarrier: { editor: 'Carrier' },
} satisfies SelectorRows;

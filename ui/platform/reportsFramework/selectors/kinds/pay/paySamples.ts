/*
 * Provides example options and stored parameters for the pay selectors, under the same keys as
 * `payRows`. Stored ids are texts even where the options have numeric ids, as in "1,3" for the
 * event types 1 and 3, so the samples exercise the conversion. The second of these types is
 * deleted, which adds a suffix to its label.
 */
import type { SelectorSamples } from '../SelectorSample';

export const samples: SelectorSamples = {
  PayCategories: { label: 'Pay categories', filled: { PayCategories: '1,5' } },
  CompanyRate: {
    label: 'Rate',
    options: {
      rates: [
        { index: 0, display_name: 'Base rate' },
        { index: 1, display_name: 'Night rate' },
      ],
    },
    filled: { RateIndex: '1' },
  },
  CompensationCycle: {
    label: 'Compensation cycle',
    options: {
      cycles: [
        { id: '0', display_name: 'None' },
        { id: '7', display_name: 'Spring review' },
      ],
    },
    filled: { Cycle: '7' },
  },
  PaymentFileEventType: {
    label: 'Event types',
    options: {
      event_types: [
        { id: 1, label: 'File sent' },
        { id: 2, label: 'File refused' },
        { id: 3, label: 'Paper check', deleted: true },
      ],
    },
    filled: { eventType: '1,3' },
  },
  PlanSourceOrganizationId: { label: 'PlanSource', filled: { planSourceOrgId: 'HB-2041' } },
  WorkersCompCarrier: {
    label: 'Carrier',
    options: { items: [{ id: '4', label: 'Harbor Mutual' }] },
    filled: { Carrier: '4' },
  },
};

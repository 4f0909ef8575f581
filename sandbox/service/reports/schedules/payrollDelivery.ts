/*
 * Holds the settings for sending views along with payrolls, and the lists that limit them to some
 * payroll types or pay period profiles. A view stores only its choices: the id of a delivery
 * policy and the ids of lists. They are looked up when a report is sent, by listPlaces and
 * isOnList, so a later change to a list applies to all views that use it. The other functions
 * describe and change these settings and lists for the client.
 */
import type { DeliverWithPayrollRecord } from '../../../../ui/platform/reportsFramework/popups/payroll/DeliverWithPayrollService';
import { type Text, text } from '../../data/languages';
import { type PayrollListKind, payrollTypes } from '../../data/payrolls';
import { payPeriodProfiles } from '../../payPeriods';
import { notFound, refuse } from '../../refusals';
import type { Service } from '../../Service';
import type { ReportRun } from '../engine/reportTypes';
import { listExportTypes } from '../exports';
import type { PayrollDelivery, StoredView } from '../reportRecords';

type Named = { id: number; display_name: string };

const PAYROLL_OFFICE = { kind: 'mail', to: 'payroll@halden-voss.example' };

/**
 * A policy can have several places, and the report is sent to each of them.
 */
const POLICIES = [
  {
    id: 1,
    name: 'Payroll office',
    description: 'By email to whoever runs payroll',
    places: [PAYROLL_OFFICE],
  },
  {
    id: 2,
    name: 'Paper & archive',
    description: 'Printed, and kept for ten years',
    places: [
      { kind: 'printer', to: 'Accounting, 2nd floor' },
      { kind: 'folder', to: 'Payroll archive' },
    ],
  },
  {
    id: 3,
    name: 'Works council',
    description: 'To the folder for audits',
    places: [{ kind: 'folder', to: 'Works council & audits' }],
  },
];

/** Where a view is sent with payrolls: as its delivery policy says, or else to the payroll office. */
export const listPlaces = ({ delivery_policy }: PayrollDelivery) =>
  POLICIES.find(({ id }) => id === Number(delivery_policy?.id))?.places ?? [PAYROLL_OFFICE];

/** Whether a list contains a payroll type or a pay period profile. Without a list, all are eligible. */
export function isOnList(
  { data }: Service,
  kind: PayrollListKind,
  chosen: PayrollDelivery['eligible_payroll_types_list'],
  item: number,
) {
  // A chosen list that isn't found counts as no list, so everything is eligible. An empty list is
  // different: nothing is on it.
  const list = data.payrollLists[kind].find(({ id }) => id === Number(chosen?.id));
  return !list || list.selected.includes(item);
}

const ITEMS: Record<PayrollListKind, readonly Named[]> = {
  'pay-period-profiles': payPeriodProfiles.map((profile) => ({
    id: profile.id,
    // Reads the name at each access instead of once when the module loads, so the item follows its
    // profile.
    get display_name() {
      return profile.name;
    },
  })),
  'payroll-types': payrollTypes,
};

/**
 * Applies to a view without settings of its own. In describeDelivery, the view's settings are
 * spread after these and replace them field by field.
 */
const STANDARD: PayrollDelivery = {
  enabled: false,
  report_format: 'CSV',
  copies_number: 1,
  priority: 0,
  delivery_frequency: { type: 'EVERY_PAY' },
};

export const describeDelivery = (view: StoredView): DeliverWithPayrollRecord => ({
  ...STANDARD,
  ...view.deliver_with_payroll,
  available_delivery_policies: POLICIES.map(({ places: _, ...policy }) => policy),
  available_report_formats: listExportTypes(),
});

export function changeDelivery(view: StoredView, sent: PayrollDelivery) {
  // Takes the policy's name from the table, not from the client. An unknown policy is stored as
  // undefined, and listPlaces then falls back to the payroll office. The settings are replaced as
  // a whole, so fields that aren't sent are lost.
  const policy = POLICIES.find(({ id }) => id === Number(sent.delivery_policy?.id));
  view.deliver_with_payroll = {
    ...sent,
    delivery_policy: policy && { id: policy.id, name: policy.name },
  };
}

export const listPayrollLists = ({ data }: Service, kind: PayrollListKind) => ({
  items: data.payrollLists[kind].map(({ id, name, selected }) => ({
    id,
    name,
    num_items: selected.length,
    _links: { self: `/ui/${kind}/lists/${id}`, edit: `/ui/${kind}/lists/${id}` },
  })),
  _links: { create: `/ui/${kind}/lists` },
});

export const listItems = (kind: PayrollListKind) => ({ items: ITEMS[kind] });

/**
 * Returns the stored list itself, which savePayrollList changes in place.
 */
function getPayrollList({ data }: Service, kind: PayrollListKind, id: unknown) {
  const list = data.payrollLists[kind].find((candidate) => candidate.id === Number(id));
  if (!list) throw notFound(`The list ${id}`);
  return list;
}

export function describePayrollList(service: Service, kind: PayrollListKind, listId: unknown) {
  const { id, name, selected } = getPayrollList(service, kind, listId);
  // Splits all items of the kind into those on the list and the rest, both in the order of the
  // items rather than that in which they were chosen.
  const isIn = (item: Named) => selected.includes(item.id);
  return {
    id,
    name,
    selected: ITEMS[kind].filter(isIn),
    available: ITEMS[kind].filter((item) => !isIn(item)),
  };
}

/** A list of payroll types or pay period profiles, as clients send it. */
interface SentList {
  name?: string;
  /**
   * If it's missing, the list is saved empty, also when an existing list is changed.
   */
  selected?: { id: number }[];
}

/** Creates a list of pay period profiles or payroll types, or changes the one with the id. */
export function savePayrollList(
  { service, language }: Pick<ReportRun, 'service' | 'language'>,
  kind: PayrollListKind,
  { name = '', selected = [] }: SentList,
  id?: unknown,
) {
  const lists = service.data.payrollLists[kind];
  // Only undefined creates a list. An id that doesn't exist is refused as not found, before the
  // name is looked at.
  const list = id === undefined ? undefined : getPayrollList(service, kind, id);
  if (!name.trim()) throw refuse(TEXTS.noName[language]);
  // Leaves out the list that is being changed, which may keep its name.
  if (lists.some((other) => other !== list && other.name === name)) {
    throw refuse(TEXTS.taken[language]);
  }
  // Keeps only the ids, since the items' names are looked up whenever the list is described.
  const content = { name, selected: selected.map((item) => item.id) };
  // A new id is one above the highest: after 1 and 4 comes 5. The 0 makes the first list's id 1,
  // as the maximum of nothing would be -Infinity.
  if (list) Object.assign(list, content);
  else lists.push({ id: Math.max(0, ...lists.map((other) => other.id)) + 1, ...content });
}

const TEXTS = {
  noName: text(
    'Give the list a name.',
    'Geben Sie der Liste einen Namen.',
    'Donnez un nom à la liste.',
  ),
  taken: text(
    'There’s already a list with this name.',
    'Eine Liste mit diesem Namen gibt es schon.',
    'Une liste porte déjà ce nom.',
  ),
} satisfies Record<string, Text>;

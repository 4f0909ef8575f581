/*
 * Describes the pill of the pay period profile. The name comes from the stored id or, without one,
 * from the report's default, which is the user's own profile if there is one and the first item
 * otherwise.
 */
import { localize } from '@tovu/i18n';
import { MY_PROFILE_ID } from '../../../model/selectors/dateSelectorConstants';
import { readFlag, readRecords, readText } from '../../parameterValues';
import type { PillSource, SelectorRows } from '../../SelectorRow';
import './texts';

interface Item {
  id: string | number;
  display_name?: string;
}

/** The name of the selected pay period profile. A profile that is no longer offered has no name. */
const findName = (items: readonly Item[], chosen: unknown) =>
  items.find(({ id }) => readText(id) === readText(chosen))?.display_name;

function findProfileName({ options, parameters: { PayPeriodProfileId } }: PillSource) {
  const items = readRecords<Item>(options.items);
  // A stored id takes precedence, and `has_default` matters only without one. So "-3" gives "My
  // profile" even if `has_default` is off.
  const isOwn = PayPeriodProfileId
    ? readText(PayPeriodProfileId) === MY_PROFILE_ID
    : readFlag(options.has_default);
  if (isOwn) return localize('core.myProfile');
  return PayPeriodProfileId ? findName(items, PayPeriodProfileId) : items[0]?.display_name;
}

export const payPeriodsRows = {
  PayPeriodProfile: {
    editor: 'PayPeriodProfileSelector',
    // A report that uses the default counts as a selection even without a stored id.
    counter: ({ PayPeriodProfileId, ShowDefault }) =>
      readText(PayPeriodProfileId) || readFlag(ShowDefault) ? 1 : 0,
    pill: {
      // Without items there are no words at all; with items but an unknown id, the label stays and
      // only the name is undefined.
      getWords: (source) =>
        readRecords(source.options.items).length
          ? { label: localize('core.payPeriodProfile'), value: findProfileName(source) }
          : undefined,
      // While the default is in use, there is nothing to reset.
      getReset: ({ parameters }) =>
        readFlag(parameters.ShowDefault) ? undefined : { PayPeriodProfileId: '' },
    },
  },
} satisfies SelectorRows;

/*
 * Names a selection by its counters: exactly one visible group gives a title with that group's
 * name and member count, which takes a request, and other cases use what `countAccounts` returns.
 */
import { localize } from '@tovu/i18n';
import { joinLabel } from '../../../../core/text/punctuation';
import { quietSelectorLists } from '../../../../services/selectorLists/GeneralSelectorListService';
import type { SelectorList } from '../../../../services/selectorLists/selectorTypes';
import { SelectorCountersUtils } from '../../SelectorCountersUtils';
import '../texts';

/** Builds the name by which other screens show a selection of employees. */
export const SelectionTitleBuilder = {
  async getTitleForSelection({ id, counters }: Pick<SelectorList, 'id' | 'counters'>) {
    return counters.visible_groups === 1
      ? nameGroup(id)
      : SelectorCountersUtils.countAccounts(counters);
  },
};

async function nameGroup(selectionId: SelectorList['id']) {
  const { groups } = await quietSelectorLists.groups.included.getFirst({ selectionId });
  const group = groups?.[0] as { name?: string; num_members?: number } | undefined;
  const label = localize('core.group');
  // Falls back to the bare label if the answer holds no groups; a missing member count shows as 0.
  return group ? joinLabel(label, `${group.name ?? ''} (${group.num_members ?? 0})`) : label;
}

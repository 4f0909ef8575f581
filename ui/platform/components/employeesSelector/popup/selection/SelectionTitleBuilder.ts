import { localize } from '@tovu/i18n';
import { buildMessage } from '../../../../core/text/messages';
import { quietSelectorLists } from '../../../../services/selectorLists/GeneralSelectorListService';
import type { SelectorList } from '../../../../services/selectorLists/selectorTypes';
import '../texts';

/** How a selection is called where it is used. */
export const SelectionTitleBuilder = {
  async getTitleForSelection({ id, counters }: Pick<SelectorList, 'id' | 'counters'>) {
    const { visible, visible_service_accounts, visible_oauth_accounts } = counters;
    if (counters.visible_groups === 1) return nameGroup(id);
    const employees = Math.max(0, visible - visible_service_accounts - visible_oauth_accounts);
    const parts: [string, number][] = [
      ['core.employeesSelectorTitle', employees],
      ['core.serviceAccountsSelectorTitle', visible_service_accounts],
      ['core.oauthAccountsSelectorTitle', visible_oauth_accounts],
    ];
    return parts
      .filter(([, count]) => count > 0)
      .map(([key, count]) => buildMessage(localize(key), `(${count})`))
      .join(' ');
  },
};

async function nameGroup(selectionId: SelectorList['id']) {
  const { groups } = await quietSelectorLists.groups.included.getFirst({ selectionId });
  const group = groups?.[0] as { name?: string; num_members?: number } | undefined;
  const label = localize('core.group');
  return group ? `${label}: ${group.name ?? ''} (${group.num_members ?? 0})` : label;
}

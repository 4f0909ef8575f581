import { localize } from '@tovu/i18n';
import { InlineButton } from '../../../buttons/InlineButton';
import type { ExpandableType } from '../selection/confirmations';
import type { SelectionDraft } from '../selection/SelectionDraft';
import '../texts';

interface ListAsEmployeesButtonProps {
  type: ExpandableType;
  draft: SelectionDraft;
}

/** Replaces the selection's groups, profiles, lists or filter with the employees in them. */
export const ListAsEmployeesButton = ({ type, draft }: ListAsEmployeesButtonProps) => (
  <InlineButton onClick={() => draft.expand(type).catch(() => {})}>
    {localize('core.listAsEmployees')}
  </InlineButton>
);

import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { memo, type ReactNode } from 'react';
import { CollapsibleButtonsGroup } from '../buttonRows/CollapsibleButtonsGroup';
import type { PageActions } from './pageActions';
import '../buttons/texts';

const { Group, GroupIcons, GroupLinks, ALIGNMENT } = CollapsibleButtonsGroup;

interface PageLayoutActionsProps extends Partial<PageActions> {
  alignment?: (typeof ALIGNMENT)[keyof typeof ALIGNMENT];
  /** Of the page. */
  title?: ReactNode;
}

/** What can be done on a page, in one row. What doesn't fit is in a popover at its end. */
const PageLayoutActionsRow = memo(function PageLayoutActions({
  icons = [],
  buttons = [],
  links = [],
  collapsedChildren = [],
  alignment,
  title,
}: PageLayoutActionsProps) {
  if (![icons, buttons, links, collapsedChildren].some(({ length }) => length)) return null;
  return (
    <CollapsibleButtonsGroup
      alignment={alignment}
      collapsedChildren={collapsedChildren}
      ariaLabel={getMenuLabel(title)}
    >
      {links.length > 0 && <GroupLinks>{links}</GroupLinks>}
      {icons.length > 0 && <GroupIcons>{icons}</GroupIcons>}
      {buttons}
    </CollapsibleButtonsGroup>
  );
});

export const PageLayoutActions = Object.assign(PageLayoutActionsRow, { Group, ALIGNMENT });

function getMenuLabel(title: ReactNode) {
  const label = localize('core.moreActions');
  const isNamed = User.isToggleEnabled('REPORTS_UI_MODERNIZATION_R105');
  return isNamed && typeof title === 'string' ? `${title} ${label}` : label;
}

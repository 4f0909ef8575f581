import { localize } from '@tovu/i18n';
import { User } from '@tovu/runtime';
import { memo, type ReactNode } from 'react';
import { CollapsibleButtonsGroup } from '../buttonRows/CollapsibleButtonsGroup';
import type { PageActions } from './pageActions';
import '../buttons/texts';

const { Group, GroupIcons, GroupLinks, ALIGNMENT } = CollapsibleButtonsGroup;

interface PageLayoutActionsProps extends Partial<PageActions> {
  alignment?: (typeof ALIGNMENT)[keyof typeof ALIGNMENT];
  /** The page's title, for the accessible name of the button that shows the remaining actions. */
  title?: ReactNode;
}

/** A page's actions in one row. Those without room are in a popover at the end of the row. */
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

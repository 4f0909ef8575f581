import { localize } from '@tovu/i18n';
import type { ReactNode } from 'react';
import { hasNewLook } from '../../core/user/companyLook';
import { Button } from '../buttons/Button';
import { IconButton } from '../buttons/IconButton';
import { MenuPopover } from '../popovers/menus/MenuPopover';
import type { MenuItem } from '../popovers/menus/menuLevels';
import './texts';

interface CategoryListViewIconButtonsProps {
  onEdit?: () => void;
  trackingId?: string;
  /** The items of the settings menu beside a row of tabs. The menu begins with the edit action. */
  menuItems?: readonly MenuItem[];
  isMobileView: boolean;
  isShowEditButtonLabel: boolean;
  /** Additional buttons at the end of the row of tabs. */
  children?: ReactNode;
}

/** The actions for a row of tabs, such as editing them, at the end of the row. */
export function CategoryListViewIconButtons({
  onEdit,
  trackingId,
  menuItems = [],
  isMobileView,
  isShowEditButtonLabel,
  children,
}: CategoryListViewIconButtonsProps) {
  // Without an edit button or a menu beside them, additional buttons are shown only on phones.
  if (!onEdit && !menuItems.length && !(isMobileView && children)) return null;
  const label = localize('core.editTab');
  const isNewLook = hasNewLook();
  const edit: MenuItem = {
    component: Button,
    props: { key: 'editTab', label, noPresetStyles: true, onClick: onEdit },
  };
  return (
    <div className="c-page-tabs__icon-buttons">
      {menuItems.length > 0 ? (
        <MenuPopover
          ariaLabel={label}
          menuItems={onEdit ? [edit, ...menuItems] : menuItems}
          isScrollLargeContent
          isCapitalizeItems
          hideIfEmpty
          iconName="icon-settings"
          iconClasses={!isNewLook || isMobileView ? 'icon-field-dpd' : ''}
        />
      ) : (
        onEdit && (
          <IconButton
            iconName="icon-settings"
            rightIcon={isNewLook && isMobileView ? 'icon-field-dpd' : undefined}
            modifiers={isNewLook ? 'm-monochrome' : undefined}
            title={label}
            ariaLabel={label}
            trackingId={trackingId}
            onClick={onEdit}
          >
            {isShowEditButtonLabel && !isMobileView && <span>{label}</span>}
          </IconButton>
        )
      )}
      {children}
    </div>
  );
}

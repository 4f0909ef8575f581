import { StyledButton } from '../../../../components/buttons/StyledButton';
import { Icon } from '../../../../components/icons/Icon';
import { reportToggles } from '../../../model/reportToggles';

interface MenuItem {
  label: string;
  icon: string;
  ariaLabel?: string;
  isDisabled?: boolean;
  trackingId?: string;
  onClick: () => void;
}

/** An entry of a column's or a group's menu, which knows its entries as the buttons that they are. */
export const renderMenuItem = ({ label, icon, isDisabled, ...button }: MenuItem) => (
  <StyledButton key={`${icon} ${label}`} noPresetStyles disabled={isDisabled} {...button}>
    {reportToggles.hasPinnedDrops() ? (
      <span className="c-report-column-action-item__label">
        <span className="c-report-column-action-item__icon" aria-hidden="true">
          <Icon icon={icon} />
        </span>
        {label}
      </span>
    ) : (
      label
    )}
  </StyledButton>
);

/** The classes and the case of these menus. */
export const getMenuLook = (name: string) => {
  const isNew = reportToggles.hasPinnedDrops();
  return {
    className: isNew ? name : `${name} m-reports-modernization-105-disabled`,
    isCapitalizeItems: !isNew,
  };
};

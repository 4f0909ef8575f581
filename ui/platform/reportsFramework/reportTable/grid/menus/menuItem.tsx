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

/** An entry in the menu of a column or group. No component, since menus only recognize `StyledButton`. */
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

/** The class and the capitalization of the menus of columns and groups. */
export const getMenuLook = (name: string) => {
  const isNew = reportToggles.hasPinnedDrops();
  return {
    className: isNew ? name : `${name} m-reports-modernization-105-disabled`,
    isCapitalizeItems: !isNew,
  };
};

import { localize } from '@tovu/i18n';
import { Device } from '../../../core/shell/Device';
import { ButtonIconBuilder, type IconsConfig, SimpleIconBuilder } from '../baseInput/iconBuilders';
import '../texts';

interface CalendarIconOptions {
  isOpen: boolean;
  isDisabled: boolean;
  onClick: (button: HTMLElement) => void;
}

/** The icon that opens and closes the calendar. Phones have their own calendar, opened by the field. */
export function buildCalendarIcon(options: CalendarIconOptions): IconsConfig {
  const icon = Device.mobile
    ? new SimpleIconBuilder().setId('calendarIcon').setIconName('icon-calendar').build()
    : buildButton(options);
  return { right: { icons: [icon] } };
}

const buildButton = ({ isOpen, isDisabled, onClick }: CalendarIconOptions) =>
  new ButtonIconBuilder()
    .setId('calendarIconButton')
    .setIconName('icon-calendar')
    .setAriaLabel(localize('core.openCalendarDatePicker'))
    // In the field itself, keys open the calendar, so the button isn't in the tab order.
    .setAttrs({ tabIndex: -1, 'aria-expanded': isOpen })
    .setIsDisabled(isDisabled)
    .setOnClick(({ currentTarget }) => onClick(currentTarget))
    .build();

/*
 * Draws a banknote above two lines of text. Round caps turn the lines of length 1 into dots.
 */
import { dark, light, line, picture } from './illustration';

export const SmallPayroll = picture(
  'payroll',
  40,
  <>
    <rect {...dark} x="4" y="6" width="32" height="18" rx="3" />
    <circle {...light} cx="20" cy="15" r="4" />
    <path {...line(light, 2.5)} d="M9.5 15h1M29.5 15h1M6 29.5h28M6 34.5h18" />
  </>,
);

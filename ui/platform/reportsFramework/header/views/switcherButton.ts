import { classNames } from '../../../core/dom/domUtils';
import { reportToggles } from '../../model/reportToggles';

/** The look of the buttons that open a menu of views. */
export const getSwitcherButtonClasses = (isCompact?: boolean) =>
  reportToggles.isModern()
    ? classNames('m-squircle m-monochrome m-border', isCompact && 'm-compact')
    : '';

import { withColumnSelection } from '../withColumnSelection';
import { ColumnSettingsPopupContainer } from './ColumnSettingsPopupContainer';

/** A popup in which the user selects a column and changes its settings. */
export const ChosenColumnSettingsPopup = withColumnSelection()(ColumnSettingsPopupContainer);

import { withColumnSelection } from '../withColumnSelection';
import { ColumnSettingsPopupContainer } from './ColumnSettingsPopupContainer';

/** The settings of a column that is chosen there. */
export const ChosenColumnSettingsPopup = withColumnSelection()(ColumnSettingsPopupContainer);

import { createElement } from 'react';
import { ViewPopupService } from '../../components/popups/ViewPopupService';
import { type RowsBehindCell, RowsBehindPopup } from './RowsBehindPopup';

/** Shows the rows of the report from which a number comes. */
export function openRowsBehind(cell: RowsBehindCell) {
  ViewPopupService.openPopup({
    baseId: 'rows_behind',
    componentElement: createElement(RowsBehindPopup, cell),
  });
}

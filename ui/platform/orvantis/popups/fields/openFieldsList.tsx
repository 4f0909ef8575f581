import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { FieldsListProps } from './FieldsListPopupContainer';

/** Lets people choose what the explorer's table shows. */
export const openFieldsList = (props: FieldsListProps) =>
  openPart(import('./FieldsListPopupContainer'), ({ FieldsListPopupContainer }) =>
    ViewPopupService.show(<FieldsListPopupContainer {...props} />),
  );

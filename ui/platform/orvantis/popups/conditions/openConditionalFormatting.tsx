/*
 * Loads the formatting popup on demand and shows it with the given table. The container is
 * imported statically only as a type, which leaves no import at run time, so its code is fetched
 * when the popup is opened.
 */
import { openPart } from '../../../components/popups/openPart';
import { ViewPopupService } from '../../../components/popups/ViewPopupService';
import type { ConditionalFormattingProps } from './ConditionalFormattingPopupContainer';

const CONDITIONAL_FORMATTING_POPUP_ID = 'conditional_formatting_popup';

/** Opens the rules that format cells of the table by their values. */
export const openConditionalFormatting = (props: ConditionalFormattingProps) =>
  openPart(
    import('./ConditionalFormattingPopupContainer'),
    ({ ConditionalFormattingPopupContainer }) =>
      ViewPopupService.showPopup({
        id: CONDITIONAL_FORMATTING_POPUP_ID,
        componentElement: <ConditionalFormattingPopupContainer {...props} />,
      }),
  );

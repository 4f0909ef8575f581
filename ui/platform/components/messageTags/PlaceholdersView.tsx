import { localize } from '@tovu/i18n';
import { memo } from 'react';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { containsIgnoreCase } from '../../core/text/stringUtils';
import {
  OfferLetterService,
  type PlaceholderRecord,
} from '../../services/messages/OfferLetterService';
import type { LookupTableSearch } from '../lookups/lookupTable';
import { takePage } from '../lookups/searchInMemory';
import { SelectionPopup } from '../lookups/selectionPopup/SelectionPopup';
import { ViewPopupService } from '../popups/ViewPopupService';
import { EMAIL_POPUP_CONSTANTS } from './emailPopupConstants';
import { TagsButton } from './TagsButton';
import { useWholeList } from './useWholeList';
import './texts';

interface PlaceholdersViewProps {
  /** Called with the ids of the placeholders that the user has selected for an offer letter. */
  onSelectTags?: (ids: string[], placeholders: PlaceholderRecord[]) => void;
  disabled?: boolean;
}

const { PLACEHOLDER_GROUPING } = EMAIL_POPUP_CONSTANTS;

/** A button that opens the placeholders for offer letters, which the service fills in. */
export const PlaceholdersView = memo(function PlaceholdersView({
  onSelectTags,
  disabled = false,
}: PlaceholdersViewProps) {
  // Calls the latest callback, since the letter's text may change while the popup is open.
  const select = useEvent((ids: string[], rows: PlaceholderRecord[]) => onSelectTags?.(ids, rows));
  const getPlaceholders = useWholeList(OfferLetterService.getPlaceholders);
  const search: LookupTableSearch = async (request) => {
    const all = await getPlaceholders();
    const { data, pagination } = takePage(
      all.filter(({ id }) => containsIgnoreCase(id, request.q)),
      request,
    );
    return { data: groupByType(data), pagination };
  };
  const open = () =>
    ViewPopupService.showPopup({
      id: 'Placeholder-View',
      componentElement: (
        <SelectionPopup
          title={localize('core.addTags')}
          tableSettings={EMAIL_POPUP_CONSTANTS.PLACEHOLDER_TABLE_SETTINGS}
          grouping={PLACEHOLDER_GROUPING}
          rowsOnPage={200}
          isMultiSelection
          onSearch={search}
          onSelect={(ids, rows) => select(ids.map(String), rows as PlaceholderRecord[])}
        />
      ),
    });
  return <TagsButton disabled={disabled} onClick={open} />;
});

/** Groups placeholders by type, in the order in which the types first occur. */
const groupByType = (placeholders: readonly PlaceholderRecord[]) =>
  [...Map.groupBy(placeholders, ({ type }) => type)].map(([type, items]) => ({
    id: items[0]?.id,
    type,
    items,
  }));

import { localize } from '@tovu/i18n';
import { useEvent } from '../../core/react/hooks/commonHooks';
import { containsIgnoreCase } from '../../core/text/stringUtils';
import { EmailNotificationService } from '../../services/messages/EmailNotificationService';
import type { TagRecord } from '../../services/messages/messageRecords';
import type { LookupTableSearch } from '../lookups/lookupTable';
import { takePage } from '../lookups/searchInMemory';
import { SelectionPopup } from '../lookups/selectionPopup/SelectionPopup';
import { ViewPopupService } from '../popups/ViewPopupService';
import { EMAIL_POPUP_CONSTANTS } from './emailPopupConstants';
import { TagsButton } from './TagsButton';
import { useWholeList } from './useWholeList';
import './texts';

export interface TagsViewProps {
  /** The kind of message, which determines the tags that the service can fill in. */
  emailEventId: string | number;
  /** Called with the names of the selected tags, so that they can be inserted into the message's text. */
  onSelectTags?: (names: string[], tags: TagRecord[]) => void;
  onDownloadTags?: () => void;
  disabled?: boolean;
}

/** A button that opens a list of tags for a message's text. The service replaces them by values. */
export function TagsView({
  emailEventId,
  onSelectTags,
  onDownloadTags,
  disabled = false,
}: TagsViewProps) {
  // Calls the latest callback, since the message's text may change while the popup is open.
  const select = useEvent((names: string[], tags: TagRecord[]) => onSelectTags?.(names, tags));
  const getTags = useWholeList(() => loadTags(emailEventId), emailEventId);
  const search: LookupTableSearch = async (request) => {
    const query = request.q.replaceAll(' ', '_');
    const tags = await getTags();
    return takePage(
      tags.filter(({ name }) => containsIgnoreCase(name, query)),
      request,
    );
  };
  const open = () =>
    ViewPopupService.showPopup({
      id: 'tag-View',
      componentElement: (
        <SelectionPopup
          title={localize('core.tags')}
          tableSettings={EMAIL_POPUP_CONSTANTS.TAGS_TABLE_SETTINGS}
          isMultiSelection
          onSearch={search}
          onSelect={(names, tags) => select(names.map(String), tags as TagRecord[])}
          customButtonsConfig={[
            {
              id: 'download',
              label: localize('core.downloadTags'),
              primary: false,
              trackingId: '57246458-eeeb-4544-b8f0-cf73218f60c9',
              onClick: () => onDownloadTags?.(),
            },
          ]}
          closeButtonTrackingId="94e1df4e-7f75-4e9d-826a-849fc2e393fc"
          applyButtonTrackingId="542ddc71-892f-47f6-ae1f-711cc0c7b9d5"
        />
      ),
    });
  return (
    <TagsButton
      disabled={disabled}
      trackingId="8d5b92f9-509b-4515-b518-2cb7056c7212"
      onClick={open}
    />
  );
}
TagsView.displayName = 'TagsView';

async function loadTags(emailEventId: string | number) {
  const { items } = await EmailNotificationService.getTags(emailEventId);
  return items ?? [];
}

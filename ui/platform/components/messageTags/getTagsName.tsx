import type { TagRecord } from '../../services/messages/messageRecords';
import { HighlightedText } from '../display/HighlightedText';
import { ContextInfoWithTooltip } from '../popovers/tooltips/ContextInfoWithTooltip';

/** The name of a message's tag in a table, with a tooltip if the tag has an explanation. */
export function getTagsName({ data: { name, info_message } }: { data: TagRecord }) {
  if (!info_message) return name;
  return (
    <ContextInfoWithTooltip text={info_message} ariaLabel={name}>
      <HighlightedText text={name} />
    </ContextInfoWithTooltip>
  );
}
getTagsName.displayName = 'getTagsName';

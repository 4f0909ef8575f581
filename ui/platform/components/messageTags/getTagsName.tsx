import type { TagRecord } from '../../services/messages/messageRecords';
import { HighlightedText } from '../display/HighlightedText';
import { ContextInfoWithTooltip } from '../popovers/tooltips/ContextInfoWithTooltip';

/** A tag's name in a table, with what there is to know about it. */
export function getTagsName({ data: { name, info_message } }: { data: TagRecord }) {
  if (!info_message) return name;
  return (
    <ContextInfoWithTooltip text={info_message} ariaLabel={name}>
      <HighlightedText text={name} />
    </ContextInfoWithTooltip>
  );
}
getTagsName.displayName = 'getTagsName';

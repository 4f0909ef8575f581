/*
 * Shows a message's attachments as read-only files, converting each one to the shape that
 * `UploadedFile` takes. An attachment without a `url` can't be downloaded.
 */
import { UploadedFile } from '../../../../components/files/UploadedFile';
import type { SupportAttachment, SupportMessage } from './SupportChatClient';

type Direction = SupportMessage['direction'];

interface AttachmentMessageProps {
  attachments?: readonly SupportAttachment[];
  direction?: Direction;
}

/** The files of a message. Those that are still on their way can't be opened. */
export const AttachmentMessage = ({
  attachments = [],
  direction = 'inbound',
}: AttachmentMessageProps) =>
  attachments.map((attachment) => (
    <UploadedFile
      key={attachment.id}
      file={{ id: attachment.id, ...toUploadedFile(attachment, direction) }}
      isReadOnly
      isPreviewVisible={false}
      isDownloadDisabled={!attachment.url}
    />
  ));

/**
 * Without a `friendlyName`, the file name serves for both: 'a.png' gives `name` and `display_name`
 * 'a.png'. The direction decides which link holds the `url`: `content_rw` for inbound, `content_r`
 * otherwise.
 */
export function toUploadedFile(
  { fileName = '', friendlyName = fileName, url }: SupportAttachment,
  direction: Direction,
) {
  const _links = direction === 'inbound' ? { content_rw: url } : { content_r: url };
  return { name: fileName, display_name: friendlyName, _links };
}

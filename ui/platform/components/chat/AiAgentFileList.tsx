import { localize } from '@tovu/i18n';
import { useFollowedValue } from '../../core/react/hooks/useFollowedValue';
import { IconButton } from '../buttons/IconButton';
import { AiAgentFile, type AiAgentFileProps } from './AiAgentFile';
import { AI_AGENT_FILE_LIST_STATES, type AiAgentFileListState } from './aiAgentFileListStates';
import './AiAgentFileList.css';
import './texts';

interface AiAgentFileListProps {
  /** Null or `undefined` for a message without files. */
  files?: readonly AiAgentFileProps[] | null;
  /** The prefix of the tracking ids and element ids within the list of files. */
  trackingId: string;
  ariaLabel?: string;
  /** One of `AI_AGENT_FILE_LIST_STATES`. If this prop changes, the list changes to the new state. */
  initialState?: AiAgentFileListState;
}

/** The files of a message, with a button that shows their number, and expands or collapses the list. */
export function AiAgentFileList({
  files: given,
  trackingId,
  ariaLabel,
  initialState = AI_AGENT_FILE_LIST_STATES.EXPANDED_WITH_BUTTON,
}: AiAgentFileListProps) {
  const [{ isCollapsed, hasButton }, setState] = useFollowedValue(initialState);
  const files = given ?? [];
  const contentId = `${trackingId}__content`;
  return (
    <section className="c-ai-agent-file-list" aria-label={ariaLabel}>
      {hasButton && (
        <div className="c-ai-agent-file-list__header">
          <IconButton
            modifiers="m-monochrome m-offset m-smallest-icon"
            rightIcon={isCollapsed ? 'icon-field-up' : 'icon-field-dpd'}
            trackingId={`${trackingId}__toggle`}
            aria-expanded={!isCollapsed}
            ariaControls={isCollapsed ? undefined : contentId}
            onClick={() => setState({ isCollapsed: !isCollapsed, hasButton })}
          >
            {countFiles(files)}
          </IconButton>
        </div>
      )}
      {!isCollapsed && (
        // biome-ignore lint/a11y/noRedundantRoles: Safari takes a list without bullets for none.
        <ul id={contentId} role="list" className="c-ai-agent-file-list__items">
          {files.map((file, index) => (
            <li key={`${file.name}-${index}`} className="c-ai-agent-file-list__item">
              <AiAgentFile {...file} />
            </li>
          ))}
        </ul>
      )}
    </section>
  );
}

/** Failed files count neither as uploading nor as uploaded. */
function countFiles(files: readonly AiAgentFileProps[]) {
  const count = (wanted: string) =>
    files.filter(({ state = 'default' }) => state === wanted).length;
  const uploading = count('uploading');
  return uploading
    ? localize('core.aiAgentFileUploading', { fileCount: uploading })
    : localize('core.aiAgentFileUploaded', { fileCount: count('default') });
}

import { localize } from '@tovu/i18n';
import { classNames } from '../../core/dom/domUtils';
import { Spinner } from '../display/Spinner';
import { StyledIcon } from '../display/StyledIcon';
import { LightBackgroundThemingComp } from '../theming/themeSurfaces';
import './AiAgentFile.css';
import './texts';

export interface AiAgentFileProps {
  name: string;
  /** The file's size as text. By default, the text says that the size is unknown. */
  sizeLabel?: string;
  typeLabel?: string;
  ariaLabel?: string;
  state?: 'default' | 'uploading' | 'error';
}

/** A file that belongs to a message in the assistant's chat. */
export function AiAgentFile({
  name,
  sizeLabel = 'size',
  typeLabel = 'type',
  ariaLabel = 'Uploaded file',
  state = 'default',
}: AiAgentFileProps) {
  const size = sizeLabel === 'size' ? localize('core.aiAgentFile.sizeLabel') : sizeLabel;
  const type = typeLabel === 'type' ? localize('core.aiAgentFile.typeLabel') : typeLabel;
  return (
    <LightBackgroundThemingComp>
      {/* biome-ignore lint/a11y/useSemanticElements: a fieldset is for fields. */}
      <div
        className={classNames('c-ai-agent-file', state === 'error' && 'error--state')}
        role="group"
        // biome-ignore lint/a11y/noNoninteractiveTabindex: screen readers read the file's full name when it is focused.
        tabIndex={0}
        aria-label={
          ariaLabel === 'Uploaded file'
            ? localize('core.aiAgentFile.uploadedFileAriaLabel')
            : ariaLabel
        }
      >
        <div className="c-ai-agent-file__left-block">
          {state === 'error' && (
            <div className="c-ai-agent-file__status-icon">
              <StyledIcon
                icon="icon-error-message-filled"
                title={localize('core.aiAgentFile.uploadFailed')}
                modifiers="m-background-hide m-error"
              />
            </div>
          )}
          <div className="c-ai-agent-file__file-text">
            <div className="c-ai-agent-file__title" title={name}>
              {name}
            </div>
            <div className="c-ai-agent-file__meta">
              {size}
              <span className="c-ai-agent-file__separator">{'  ·  '}</span>
              {type}
            </div>
          </div>
        </div>
        <div className="c-ai-agent-file__right-block">
          {state === 'uploading' && <Spinner size={2} />}
        </div>
      </div>
    </LightBackgroundThemingComp>
  );
}

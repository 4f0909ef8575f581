/*
 * Offers one page's address in two forms: a read-only field with a copy button, and a QR code
 * whose title can be edited. The title lives in the parent: typing calls `onQrTitleChange`, and
 * the new title comes back as `qrTitle` to the field, the picture and `QRActions` alike.
 * `QRActions` gets at the drawn picture through a ref to its SVG element. A link that is too long
 * for a code keeps its copy button, but a notice replaces the picture, the title field and the
 * actions.
 */
import { localize } from '@tovu/i18n';
import { useRef, useState } from 'react';
import { ClipboardService } from '../../core/device/ClipboardService';
import { StyledButton } from '../buttons/StyledButton';
import { TextInput } from '../formControls/inputs/TextInput';
import { INPUT_WIDTH_SETTINGS } from '../LibraryConstants';
import { Section } from '../layout/Section';
import { InlineMessages } from '../messages/InlineMessages';
import { QRActions } from './QRActions';
import { QR_TITLE_MAX_LENGTH, type SharePage } from './shareConstants';
import { TitledQRCode } from './TitledQRCode';
import './ShareTabContent.css';
import './texts';

/** The maximum length of the link in a QR code, in bytes. */
const QR_CAPACITY = 2953;

interface ShareTabContentProps extends Pick<SharePage, 'link' | 'description'> {
  /**
   * Can be longer than the field's limit at first: `cutQrTitle` turns 26 characters into 20 plus
   * three dots, so 23.
   */
  qrTitle: string;
  onQrTitleChange: (title: string) => void;
}

/** Shows an address as a text to copy, and as a QR code to share. */
export function ShareTabContent({
  link,
  description,
  qrTitle,
  onQrTitleChange,
}: ShareTabContentProps) {
  // Null while no code is drawn, but then `QRActions` isn't rendered either.
  const code = useRef<SVGSVGElement>(null);
  // Holds what the last `copyText` returned, so a copy that returns false also hides the message
  // of an earlier one.
  const [isLinkCopied, setIsLinkCopied] = useState(false);
  // Counts UTF-8 bytes, not characters, because "é" takes two bytes and an emoji four. A link of
  // exactly 2953 bytes still gets a code.
  const hasCode = new TextEncoder().encode(link).length <= QR_CAPACITY;
  return (
    <>
      {isLinkCopied && (
        <InlineMessages isIncludeMargin>
          <InlineMessages.Success onDismiss={() => setIsLinkCopied(false)}>
            {localize('core.share.linkCopiedToClipboard')}
          </InlineMessages.Success>
        </InlineMessages>
      )}
      {description && <p className="c-share-description">{description}</p>}
      <Section title={localize('editor.Link')}>
        <div className="c-share-link">
          <TextInput
            value={link}
            ariaLabel={localize('editor.Link')}
            isReadOnlyActive
            widthSettings={INPUT_WIDTH_SETTINGS.FULL_WIDTH}
          />
          <StyledButton
            label={localize('core.copy')}
            onClick={() => setIsLinkCopied(ClipboardService.copyText(link))}
          />
        </div>
      </Section>
      <Section title={localize('core.share.qrCode')}>
        {hasCode ? (
          <div className="c-qr-section">
            <div className="c-qr-section__left">
              <div className="c-qr-section__qr-wrapper">
                <TitledQRCode ref={code} link={link} title={qrTitle} />
              </div>
            </div>
            <div className="c-qr-section__right">
              <TextInput
                label={localize('core.share.qrCodeLabel')}
                value={qrTitle}
                maxlength={QR_TITLE_MAX_LENGTH}
                widthSettings={INPUT_WIDTH_SETTINGS.FULL_WIDTH}
                onChange={onQrTitleChange}
              />
              <QRActions code={code} title={qrTitle} />
            </div>
          </div>
        ) : (
          <p className="u-second">{localize('core.share.linkTooLong')}</p>
        )}
      </Section>
    </>
  );
}

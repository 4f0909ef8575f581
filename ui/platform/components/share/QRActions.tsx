/*
 * Offers the actions for a drawn QR code, with a choice of buttons that depends on the device.
 * Every action runs through `withCode`, which reads the SVG element from the ref at the click and
 * catches errors. Failures are logged, and those of the two downloads also set the state that
 * shows a message above the buttons.
 */
import { localize } from '@tovu/i18n';
import { type RefObject, useState } from 'react';
import { ClipboardService } from '../../core/device/ClipboardService';
import { SocialSharingService } from '../../core/device/SocialSharingService';
import { printElement } from '../../core/dom/printUtils';
import { Device } from '../../core/shell/Device';
import { SvgDownloadService } from '../../services/files/SvgDownloadService';
import { CollapsibleButtonsGroup } from '../buttonRows/CollapsibleButtonsGroup';
import { SplitButton } from '../buttonRows/SplitButton';
import { StyledButton } from '../buttons/StyledButton';
import { InlineMessages } from '../messages/InlineMessages';
import { getQrFileName } from './shareConstants';
import './texts';

interface QRActionsProps {
  code: RefObject<SVGSVGElement | null>;
  title: string;
}

/** Buttons that copy, download, print or share a QR code, as it is drawn at the time of the click. */
export function QRActions({ code, title }: QRActionsProps) {
  const [hasFailed, setHasFailed] = useState(false);
  // Builds a click handler around an action. Without `report`, as for copying, sharing and
  // printing, a failure only reaches the console.
  const withCode =
    (use: (svg: SVGSVGElement) => unknown, report?: (hasFailed: boolean) => void) => async () => {
      // Hides the message of an earlier attempt before the new one starts.
      report?.(false);
      try {
        // Does nothing while no code is drawn. The `await` makes rejected promises end up in the
        // `catch` as well as thrown errors.
        if (code.current) await use(code.current);
      } catch (error) {
        console.error(error);
        report?.(true);
      }
    };
  const name = getQrFileName(title);
  const downloadPng = withCode(
    (svg) => SvgDownloadService.downloadSvgAsPng(svg, name),
    setHasFailed,
  );
  const downloadSvg = withCode((svg) => SvgDownloadService.downloadSvg(svg, name), setHasFailed);
  const failure = hasFailed && (
    <InlineMessages>
      <InlineMessages.Error>{localize('core.share.pictureFailed')}</InlineMessages.Error>
    </InlineMessages>
  );

  // Where sharing is available, it replaces the other buttons instead of joining them.
  if (Device.hybrid && SocialSharingService.isCompatible()) {
    return (
      <>
        {failure}
        <CollapsibleButtonsGroup alignment={CollapsibleButtonsGroup.ALIGNMENT.CENTER}>
          <StyledButton
            label={localize('reports.share')}
            onClick={withCode(async (svg) =>
              SocialSharingService.shareImg({
                subject: title,
                dataUrl: await SvgDownloadService.svgToDataUrl(svg),
              }),
            )}
          />
        </CollapsibleButtonsGroup>
      </>
    );
  }
  // Copying appears only where the device can copy images. On iOS with `Device.hybrid`, the
  // download is a plain PNG button, without the SVG choice.
  return (
    <>
      {failure}
      <CollapsibleButtonsGroup isHideFromRight>
        {ClipboardService.canCopyImg() && (
          <StyledButton
            label={localize('core.share.copyPNG')}
            onClick={withCode((svg) =>
              ClipboardService.copyImg(SvgDownloadService.svgToPngBlob(svg)),
            )}
          />
        )}
        {Device.hybrid && Device.ios ? (
          <StyledButton label={localize('core.share.downloadPNG')} onClick={downloadPng} />
        ) : (
          <SplitButton label={localize('core.share.downloadPNG')} onClick={downloadPng}>
            <StyledButton label={localize('core.share.downloadSVG')} onClick={downloadSvg} />
          </SplitButton>
        )}
        <StyledButton
          label={localize('core.print')}
          onClick={withCode((svg) => {
            const printingArea = document.createElement('div');
            // Appending the element itself would move it out of the page, so a clone is printed
            // and the shown code stays in place.
            printingArea.append(svg.cloneNode(true));
            printElement({ printingArea });
          })}
        />
      </CollapsibleButtonsGroup>
    </>
  );
}

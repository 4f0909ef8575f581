/*
 * Assigns loaders to slots that the component library and the shell read, so that the code behind
 * them is fetched when a loader is called. Calling `fillSlots` only runs two checks and the
 * assignments. Both checks are made once, so a later change of the host or the settings doesn't
 * alter which slots are filled. The popup for internal links is the exception: it is imported with
 * this module and assigned directly.
 */
import { openInternalLinkPopup } from '../platform/app/common/popups/editorLinks/openInternalLinkPopup';
import { pageButtons } from '../platform/app/shell/views/pageButtons';
import { costCenterPopupSlot } from '../platform/components/costCenters/costCenterPopupSlot';
import { sendEmailSlot } from '../platform/components/employeeLinks/sendEmailSlot';
import { cloudDriveSlot } from '../platform/components/files/cloudDriveSlot';
import { filePreviewSlot } from '../platform/components/files/filePreviewSlot';
import { articleSlot } from '../platform/components/hub/articleSlot';
import { reportLookupSlot } from '../platform/components/lookupsReportBased/LookupReportOnDemand';
import { notesSlot } from '../platform/components/notes/notesSlot';
import { linkPopups } from '../platform/components/textEditor/links/linkPopups';
import { classicHost } from '../platform/core/navigation/classicHost';
import { getSiteSettings } from '../platform/core/shell/siteSettings';
import { loadPart } from '../platform/runtime/loaders/loadPart';
import { whenFirstPageIsReady } from './whenFirstPageIsReady';

/** Connects the component library to components that it can't import. Each loads when first needed. */
export function fillSlots() {
  // Hands over the whole module, while the next two loaders wrap a named export as `default`, the
  // shape that React's `lazy` expects.
  reportLookupSlot.load = () =>
    import('../platform/reportsFramework/report/ReportBasedLookupEntry');
  articleSlot.load = async () => ({
    default: (await import('../platform/app/shell/survey/ArticlePopupContainer'))
      .ArticlePopupContainer,
  });
  notesSlot.load = async () => ({
    default: (await import('../platform/components/notes/Notes')).Notes,
  });
  // Resolves to the component itself, without a `default` around it.
  filePreviewSlot.load = async () =>
    (await import('../platform/forms/filePreview/FilePreviewPopup')).FilePreviewPopup;
  sendEmailSlot.load = async () => ({
    default: (await import('../platform/app/common/popups/email/SendEmailPopupContainer'))
      .SendEmailPopupContainer,
  });
  costCenterPopupSlot.load = async () => {
    const { CostCenterPopup } = await loadPart(
      import('../platform/app/common/popups/costCenters/CostCenterPopup'),
    );
    return CostCenterPopup;
  };
  // Waits before the import starts, so the button's code isn't requested while the first page is
  // still loading.
  pageButtons.collapsedPanel = async () => {
    await whenFirstPageIsReady();
    const { CollapsiblePanelButtonContainer } = await loadPart(
      import('../platform/app/common/supportPanel/collapsedPanel/CollapsiblePanelButtonContainer'),
    );
    return CollapsiblePanelButtonContainer;
  };
  // Adds the feedback button, except in classic pages, which request the user's feedback themselves.
  if (!classicHost.isInClassicHost()) {
    // Resolves to the result of `startProductFeedback()`, so loading this slot also starts the
    // feature. The panel button above resolves to a component that hasn't run yet.
    pageButtons.feedback = async () => {
      await whenFirstPageIsReady();
      const { startProductFeedback } = await loadPart(
        import('../platform/app/common/supportPanel/feedback/startProductFeedback'),
      );
      return startProductFeedback();
    };
  }
  // Without this setting the slot gets no loader here.
  if (getSiteSettings().cloudDrive) {
    cloudDriveSlot.load = async () =>
      (await import('../platform/components/files/cloudDrive/cloudDrive')).cloudDrive;
  }
  // Users can't link to tabs of the support panel yet, so `showPanelLinkPopup` stays unset.
  linkPopups.showInternalLinkPopup = openInternalLinkPopup;
}

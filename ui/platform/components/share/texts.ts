/*
 * Passes the English texts for sharing to `addTexts` when the module is loaded, so components
 * import it just for that effect. `localize` finds a text by its path, such as
 * "core.share.qrCode".
 */
import { addTexts } from '../../core/i18n/addTexts';

/**
 * The tests find buttons and fields by these words.
 */
export const texts = addTexts({
  core: {
    copy: 'Copy',
    print: 'Print',
    share: {
      sharePage: 'Share this page',
      linkCopiedToClipboard: 'The link is copied. You can paste it anywhere.',
      qrCode: 'QR code',
      qrCodeLabel: 'Title below the code',
      copyPNG: 'Copy image',
      downloadPNG: 'Download PNG',
      downloadSVG: 'Download SVG',
      linkTooLong: 'This link is too long for a QR code. Copy it instead.',
      pictureFailed: 'The image couldn’t be saved. Try again.',
      notLoaded: 'This part couldn’t be loaded. Check your connection, then try again.',
    },
  },
  editor: { Link: 'Link' },
  reports: { share: 'Share' },
  actions: { close: 'Close' },
});

import { User } from '@tovu/runtime';
import type { RawEditorOptions } from 'hugerte';
import { Device } from '../../../core/shell/Device';
import { escapeText } from '../../../core/text/escapeText';
import { getLabelText } from '../../formControls/control/getLabelText';
import { getEditorHeight } from '../getEditorHeight';
import { VIDEO_CONTAINER } from '../insertMedia/videoFrames';
import { getPasteSettings } from '../pasting/processPastedContent';
import type { TextEditorProps } from '../TextEditorProps';
import { getContentStyle } from './contentStyle';
import {
  EDITOR_THEME,
  getDesktopToolbar,
  getEditorPlugins,
  getMobileToolbar,
  listEditorFonts,
  TABLE_WRAP_OPTIONS,
} from './editorToolbars';

/** Form elements are removed from the text, as they are for readers. Their text stays. */
const FORM_ELEMENTS =
  'form,fieldset,legend,label,input,select,optgroup,option,datalist,textarea,output,meter,progress';

/** Keeps an edited text from running scripts and sending forms, even if all other protection fails. */
const CONTENT_POLICY = "script-src 'none'; object-src 'none'; form-action 'none'";

/** The options with which the editor library starts an editor. */
export function buildEditorInitOptions(editorId: string, props: TextEditorProps): RawEditorOptions {
  const { isVideoEnabled: hasVideo } = props;
  const tools = {
    hasVideo,
    hasInternalLinks: props.isInternalVelqorLinksEnabled,
    hasSpeech: props.isSpeechToTextSupported && !Device.mobile,
  };
  const plugins = getEditorPlugins(hasVideo, props.isImageEnabled, props.isCountEnabled);
  const theme = EDITOR_THEME.SILVER;
  return {
    selector: `#${editorId}`,
    theme,
    toolbar: getDesktopToolbar(tools),
    mobile: { theme, toolbar: getMobileToolbar(tools) },
    plugins: props.isAutoResize ? [...plugins, 'autoresize'] : plugins,
    readonly: Boolean(props.isDisabled),
    height: getEditorHeight(props.customizeHeight),
    resize: !Device.mobile,
    menubar: false,
    contextmenu: false,
    // Phones can't drag the editor's edge, so they need the status bar only for the number of characters.
    statusbar: !Device.mobile || Boolean(props.isCountEnabled),
    elementpath: false,
    branding: false,
    promotion: false,
    hidden_input: false,
    language: User.locale?.id || 'en',
    // The library writes this text into the markup of the editor's frame without escaping it.
    iframe_aria_text: escapeText(props.ariaLabel || getLabelText(props.label) || 'Rich Text Area'),

    skin: false,
    content_css: false,
    content_style: getContentStyle(),
    content_security_policy: CONTENT_POLICY,
    font_family_formats: listEditorFonts(),
    browser_spellcheck: true,

    // Keeps all addresses in the text and the `sandbox` attributes of its frames as they are.
    convert_urls: false,
    sandbox_iframes: false,
    invalid_elements: `script,object,embed,${FORM_ELEMENTS}`,
    ...getPasteSettings(),

    // The Tab key moves to the next field instead of indenting a list.
    lists_indent_on_tab: false,
    table_tab_navigation: false,
    ...(props.isTableHeaderContentWrap && TABLE_WRAP_OPTIONS),

    link_default_target: '_blank',
    link_default_protocol: 'https',
    link_target_list: [
      { text: 'Current window', value: '_self' },
      { text: 'New window', value: '_blank' },
    ],

    object_resizing: props.isImageEnabled ? 'img' : false,
    // Makes videos read-only, so that text typed behind a video doesn't land in its container.
    noneditable_class: VIDEO_CONTAINER,
    media_live_embeds: true,
    media_alt_source: false,
    media_poster: false,
    media_dimensions: false,
  };
}

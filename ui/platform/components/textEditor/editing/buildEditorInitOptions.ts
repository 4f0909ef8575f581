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

/** Readers don't get these either. Their words stay. */
const FORM_ELEMENTS =
  'form,fieldset,legend,label,input,select,optgroup,option,datalist,textarea,output,meter,progress';

/** Nothing in a text runs or is sent while it is edited, whatever else fails. */
const CONTENT_POLICY = "script-src 'none'; object-src 'none'; form-action 'none'";

/** What the editing component is started with. */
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
    // Phones can't drag its edge.
    statusbar: !Device.mobile || Boolean(props.isCountEnabled),
    elementpath: false,
    branding: false,
    promotion: false,
    hidden_input: false,
    language: User.locale?.id || 'en',
    // The component writes it into the markup of its frame as it is.
    iframe_aria_text: escapeText(props.ariaLabel || getLabelText(props.label) || 'Rich Text Area'),

    skin: false,
    content_css: false,
    content_style: getContentStyle(),
    content_security_policy: CONTENT_POLICY,
    font_family_formats: listEditorFonts(),
    browser_spellcheck: true,

    // Addresses and limits of frames stay as they are written.
    convert_urls: false,
    sandbox_iframes: false,
    invalid_elements: `script,object,embed,${FORM_ELEMENTS}`,
    ...getPasteSettings(),

    // The Tab key goes on to the next field.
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
    // What is written after a video would land in its container, and lie behind it.
    noneditable_class: VIDEO_CONTAINER,
    media_live_embeds: true,
    media_alt_source: false,
    media_poster: false,
    media_dimensions: false,
  };
}

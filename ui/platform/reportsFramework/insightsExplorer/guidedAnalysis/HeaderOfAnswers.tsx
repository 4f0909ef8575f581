/*
 * Shows a title, an optional tooltip with a link, and a subtitle whose placeholders are filled in.
 * The title is rendered as text, but the subtitle goes in as HTML, which is why `fillSubtitle`
 * escapes each parameter before it is inserted.
 */
import { HtmlContent } from '../../../components/display/HtmlContent';
import { ExternalLink } from '../../../components/links/ExternalLink';
import { ContextInfoWithTooltip } from '../../../components/popovers/tooltips/ContextInfoWithTooltip';
import { escapeText } from '../../../core/text/escapeText';
import type { ExploreHeader } from '../../../orvantis/contract/explorerRecords';
import './HeaderOfAnswers.css';

/** The question from which a view was made, and its answer. */
export function HeaderOfAnswers({ title, subtitle, info }: ExploreHeader) {
  // Without a tooltip both are undefined, and the info icon is left out.
  const { label, link } = info?.tooltip ?? {};
  return (
    <header className="c-header-of-answers">
      <div className="c-header-of-answers__title">
        <h2>{title?.value}</h2>
        {info?.tooltip && (
          <ContextInfoWithTooltip
            text={
              <>
                {label}{' '}
                {link && (
                  <ExternalLink
                    link={link.externalUrl}
                    label={link.label}
                    modifiers={ExternalLink.LINK_MODIFIERS.COPY_SM}
                  />
                )}
              </>
            }
          />
        )}
      </div>
      <HtmlContent className="c-header-of-answers__subtitle" content={fillSubtitle(subtitle)} />
    </header>
  );
}

/** Fills the parameters into a text. The text may contain markup, but the parameters are escaped. */
const fillSubtitle = (subtitle: ExploreHeader['subtitle']) =>
  (subtitle?.value ?? '').replace(/\{([^{}]+)\}/g, (place, name: string) => {
    const parameters = subtitle?.parameters ?? {};
    // Looks at own properties only, so `{toString}` doesn't pick up an inherited function. A
    // placeholder without a parameter stays as written, braces included. Inserted values aren't
    // searched again, so braces inside them remain.
    return Object.hasOwn(parameters, name)
      ? `<span class="c-header-of-answers__parameter">${escapeText(parameters[name])}</span>`
      : place;
  });

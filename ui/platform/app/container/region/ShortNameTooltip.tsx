interface ShortNameTooltipProps {
  /** The tooltip's text. An example of a company's address replaces "{0}". */
  shortNameTooltip: string;
  contactAdministrator: string;
}

/** Tells what a company's short name is and where to find it. */
export function ShortNameTooltip({
  shortNameTooltip,
  contactAdministrator,
}: ShortNameTooltipProps) {
  const [before, after] = shortNameTooltip.split('{0}');
  return (
    <span className="no-hyphens">
      {before}
      {after !== undefined && (
        <span className="example-link">
          https://worvio.example/ta/
          <wbr />
          <span>
            <b>shortname</b>.home
          </span>
        </span>
      )}
      {after} {contactAdministrator}
    </span>
  );
}
ShortNameTooltip.displayName = 'ToolTip';

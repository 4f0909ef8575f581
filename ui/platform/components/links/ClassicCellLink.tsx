import { ClassicLink, isBareScriptAddress } from './ClassicLink';

interface ClassicCellLinkProps {
  label?: string;
  uri?: string;
  /** A script of the classic site that the link runs. */
  onclick?: string;
  iconClass?: string;
  tooltip?: string;
  linkClass?: string;
}

/** A link in a table's cell to a page of the classic site, to a script there, or to both. */
export function ClassicCellLink({ label, uri, onclick, ...look }: ClassicCellLinkProps) {
  if (!label || !onclick || !uri || isBareScriptAddress(uri)) {
    return (
      <ClassicLink {...look} type="box" uri={uri} onclick={onclick} isSavePageStateBeforeNavigate>
        {label}
      </ClassicLink>
    );
  }
  const { iconClass, tooltip } = look;
  return (
    <>
      {iconClass && (
        <ClassicLink
          onclick={onclick}
          iconClass={iconClass}
          // Gives the icon its accessible name.
          tooltip={tooltip || label}
          isSavePageStateBeforeNavigate
        />
      )}
      <span className="link-with-label">
        <ClassicLink uri={uri} isSavePageStateBeforeNavigate>
          {label}
        </ClassicLink>
      </span>
    </>
  );
}

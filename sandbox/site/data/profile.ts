import { FormModel } from '../../../ui/platform/forms/models';
import type { FormNode, FormValues } from '../../../ui/platform/forms/pageModel';
import { holds } from './holds';
import type { Sample } from './isLike';
import { quietService, read, TOLD_IN_FORM } from './siteService';

const PATH = '/ui/my-profile/personal';

const PROFILE: Sample<FormNode> = { type: 'form', children: [] };

/** All that the company knows of the signed-in person, as a form that the service describes. */
export const loadProfile = () => read<FormNode>(PATH, PROFILE);

export const saveProfile = (values: FormValues) =>
  quietService.confirm<FormNode>(quietService.put(PATH, values, undefined, TOLD_IN_FORM), {
    sample: PROFILE,
    readAnew: loadProfile,
    isSaved: (stored) => holds(new FormModel(stored).toValues(), values),
  });

/*
 * Lists, stores and deletes the images of an owner, and delivers their content through a second
 * router. Uploads are kept in `service.data.letterImages` together with their type and bytes,
 * while clients get just an id and a link. The links point to `/letter-images/`, so the router
 * from `publicLetterImages` has to be mounted there.
 */
import express, { type Request, Router } from 'express';
import type { LetterImage } from '../data/letterImages';
import { notFound, refuse } from '../refusals';
import type { Service } from '../Service';

const IMAGE = '/ui/wysiwyg/image';

/** The images that are offered for letters. */
export function letterImageRoutes(service: Service) {
  const router = Router();

  // The link is absolute, because an email program has no page address against which it could
  // resolve a relative one.
  const toRecord = ({ id }: LetterImage, request: Request) => ({
    id,
    _links: { image_href: `${request.protocol}://${request.get('host')}/letter-images/${id}` },
  });
  const readOwner = ({ query }: Request) => {
    const { owner_type, owner_id } = query;
    if (!owner_type || !owner_id) throw refuse('Say whose images these are.');
    return { owner_type: String(owner_type), owner_id: String(owner_id) };
  };

  router.get('/ui/wysiwyg/images', (request, response) => {
    const owner = readOwner(request);
    const own = service.data.letterImages.filter(
      (image) => image.owner_type === owner.owner_type && image.owner_id === owner.owner_id,
    );
    response.json(own.map((image) => toRecord(image, request)));
  });

  router.post(
    IMAGE,
    express.raw({ type: 'multipart/form-data', limit: '25mb' }),
    async (request, response) => {
      const owner = readOwner(request);
      // The content type carries the boundary between the parts, without which `formData` can't
      // split the body. `Response` is the global of the fetch API, used here only as a parser, not
      // the one from Express.
      const headers = { 'Content-Type': request.get('Content-Type') ?? '' };
      const file = (await new Response(request.body, { headers }).formData()).get('image');
      // A missing field gives null and a plain text field gives a string, so both are refused here
      // as well.
      if (!(file instanceof File) || !file.type.startsWith('image/')) {
        throw refuse('Only images can be shown in a letter.');
      }
      const { letterImages } = service.data;
      // One more than the highest id: 1 and 4 lead to 5. The 0 makes the first id 1 when there are
      // no images.
      const id = Math.max(0, ...letterImages.map((image) => image.id)) + 1;
      const image = { id, ...owner, type: file.type, data: Buffer.from(await file.arrayBuffer()) };
      letterImages.push(image);
      response.status(201).json(toRecord(image, request));
    },
  );

  router.delete(`${IMAGE}/:id`, (request, response) => {
    const image = findImage(service, request.params.id);
    if (image.isInUse) throw refuse('Other letters show this image, too.');
    // Puts a new array in place of the old one, so code must read `service.data.letterImages`
    // afresh rather than hold on to it.
    service.data.letterImages = service.data.letterImages.filter((other) => other !== image);
    response.json({ success: true });
  });
  return router;
}

/** The content of the images, which email programs load, too. */
export function publicLetterImages(service: Service) {
  const router = Router();
  router.get('/:id', (request, response) => {
    const { type, data } = findImage(service, request.params.id);
    // Forbids scripts, which an SVG image could run if it is opened in its own tab.
    response.set({
      'Content-Security-Policy': "default-src 'none'; style-src 'unsafe-inline'",
      'X-Content-Type-Options': 'nosniff',
    });
    response.type(type).send(data);
  });
  return router;
}

function findImage({ data }: Service, id: string) {
  const image = data.letterImages.find((one) => one.id === Number(id));
  if (!image) throw notFound(`The image ${id}`);
  return image;
}

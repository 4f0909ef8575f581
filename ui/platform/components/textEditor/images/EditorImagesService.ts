/*
 * Lists, uploads and deletes the images that belong to one record. The record's parameters travel
 * in the query, and the answers to listing and uploading are converted with toUploadedImage, so
 * callers don't handle the server's own format.
 */
import { BASE_URL } from '../../../core/http/serviceAddress';
import { DataService } from '../../../services/DataService';
import type { ImagesParams } from '../TextEditorProps';
import { EDITOR_IMAGE_UPLOAD, type ImageRecord, toUploadedImage } from './uploadedImages';

const { LIST_PATH, IMAGE_PATH } = EDITOR_IMAGE_UPLOAD;

/** The timeout for uploading an image, in ms. */
const UPLOAD_TIMEOUT = 3_600_000;

/** Requests for the images of the record whose text is edited. Callers show the errors of failed requests. */
class EditorImagesServiceClass extends DataService {
  constructor() {
    super({ isReturnErrors: true });
  }

  async getAllImages(params: ImagesParams) {
    const images = await this.read<ImageRecord[]>(LIST_PATH + this.composeQuery({ ...params }));
    return images.map(toUploadedImage);
  }

  /**
   * A given address replaces the whole URL including the query, so params have no effect then. No
   * content type is set, because a form with a file needs a boundary in it, which the browser adds
   * itself.
   */
  async saveImage(file: File, params: ImagesParams, address?: string) {
    const data = new FormData();
    data.append('image', file);
    const url = address ?? BASE_URL + IMAGE_PATH + this.composeQuery({ ...params });
    const record = await this.makeRequest<ImageRecord>(
      { type: 'POST', url, data, contentType: false, dataType: 'json' },
      { fullResponse: false, answerTimeout: UPLOAD_TIMEOUT },
    );
    return toUploadedImage(record);
  }

  deleteImage(id: number) {
    return this.delete(`${IMAGE_PATH}/${id}`);
  }

  /**
   * Uses the address as it is, whereas deleteImage builds a path from the id.
   */
  deleteLogo(address: string) {
    return this.delete(address);
  }
}

export const EditorImagesService = new EditorImagesServiceClass();

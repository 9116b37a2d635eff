export {baseUrl, joinPath, toQueryParameters} from './address'
export {getAuthorizationHeader, getExtraHeaders} from './headers'
export {HttpClientError, HttpError, HttpServerError} from './http-error'
export {options} from './options'
export {
  CONTENT_TYPE_KEY,
  createRequest,
  deleteRequest,
  getRequest,
  patchRequest,
  postForm,
  postRequest,
  putRequest,
} from './request'

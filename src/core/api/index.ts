export { ApiClient, type RequestOptions } from './client'
export { type Answer, type ApiResponse, type Failed, isSilent, reading } from './answer'
export { useLoad } from './useLoad'
export { useAction } from './useAction'

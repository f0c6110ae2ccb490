// A page with nothing but the crash reports, for the journey that takes their service away.
export { initRaygun } from '@/app/core/errors/initRaygun';
export { crash } from '@/platform/crash';

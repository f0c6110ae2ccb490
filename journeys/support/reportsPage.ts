// Test page with only crash reporting, for the journey that takes the crash service offline.
export { initRaygun } from '@/app/core/errors/initRaygun';
export { crash } from '@/platform/crash';

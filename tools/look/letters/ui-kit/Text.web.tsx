export * from '@/ui-kit/Text.tsx'

import { parseRoomCode, roomCodeFromUrl } from '@/services/roomCodes'

/** The room code in a QR code: that of an invite link, or the bare code itself. */
export const scannedRoomCode = (payload: string) =>
  roomCodeFromUrl(payload) ?? parseRoomCode(payload)

export const isWebAddress = (payload: string) => /^https?:\/\//i.test(payload)

// First, so that a crash of anything after it is reported.
import '@/services/crashReports'
import '@/platform/codeDelivery'
import '@/services/startAddress'
import '@/platform/spaceKey'
import 'expo-router/entry'
